import { runInNewContext } from 'node:vm';
import { markModulesAsNeeded } from './readAhead';

/** What a built file hands to the module system. */
const modulesIn = (code: string): unknown[] => {
  const modules: unknown[] = [];
  runInNewContext(code, {
    __d: (factory: () => unknown, id: number, needs: unknown) => modules.push([factory(), id, needs]),
  });
  return modules;
};

test('a marked file holds the same modules', () => {
  const plain = [
    '__d(function(g,r){return "a},3,[4]);"},1,[2,3]);',
    '__d(function(){return 2},2,{"0":3,"paths":{"3":"/web/Screen-1.js"}});',
    '__d(function(){return `two',
    'lines`},3,[]);',
  ].join('\n');
  const marked = markModulesAsNeeded(plain);
  expect(modulesIn(marked)).toEqual(modulesIn(plain));
  expect(marked.match(/__d\(\(/g)).toHaveLength(2);
});
