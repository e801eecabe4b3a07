// In a browser the hosted pages return to this app in their own window, which only has to report back.
// Imported before everything else, so that the window closes without the app showing up in it.
import { maybeCompleteAuthSession } from 'expo-web-browser';

maybeCompleteAuthSession();
