// Shows every element that the style sheet knows, for looking at the styles.
export const mockMarkdown = `# Heading 1
## Heading 2
### Heading 3
#### Heading 4
##### Heading 5
###### Heading 6

Plain text with **bold**, *italic* and ~~struck-out~~ parts, and \`inline code\`.

> A quotation of somebody else's words.

\`\`\`
const velocity = acceleration / frequency;
\`\`\`

- Bearing, drive end
- Bearing, fan end

1. Stop the machine
2. Check the coupling

[Open the manual](https://example.com/manual)

---

| Axis | Velocity |
| --- | --- |
| Horizontal | 2.8 mm/s |
| Vertical | 3.1 mm/s |

![A small picture](data:image/gif;base64,R0lGODlhAQABAIAAACNEbAAAACwAAAAAAQABAAACAkQBADs=)

    an indented
    block of code

---
`;
