// What one can do with a phone: one command a line, in a walk, in the shell or from another terminal.
import { cloudCommands } from './cloud';
import { phoneCommands } from './phone';
import { screenCommands } from './screen';
import type { Commands, Hands } from './types';

const wordsOf = (line: string) =>
  [...line.matchAll(/'([^']*)'|"([^"]*)"|(\S+)/g)].map(([, single, double, bare = '']) => single ?? double ?? bare);

const listOf = (commands: Commands) =>
  Object.entries(commands)
    .map(([name, { args, does }]) => `${`${name} ${args}`.padEnd(34)} ${does}`)
    .join('\n');

/** Does what a line says, and answers with what is to be shown. */
export type RunLine = (line: string) => Promise<string>;

export const makeCommands = (hands: Hands): RunLine => {
  const commands = { ...screenCommands(hands), ...phoneCommands(hands), ...cloudCommands(hands) };
  return async line => {
    const [name = '', ...words] = wordsOf(line);
    if (!name || name.startsWith('#')) return '';
    if (name === 'help') return listOf(commands);
    const command = commands[name];
    if (!command) throw new Error(`No command "${name}"; help lists them`);
    const answer = await command.run(...words);
    return typeof answer === 'string' ? answer : '';
  };
};
