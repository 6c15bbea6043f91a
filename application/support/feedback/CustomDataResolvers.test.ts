import { CustomDataResolvers } from './CustomDataResolvers';

const { Resolver, CustomDataItem, register, deregister, executeResolversAsync } = CustomDataResolvers;

test('every capability adds to the list, also when another one fails', async () => {
  const failing = new Resolver({ key: 'failing', fetchData: () => Promise.reject('offline'), processData: () => [] });
  const customers = new Resolver({
    key: 'customers',
    fetchData: async () => ['Norrtel', 'Sudcom'],
    processData: (names) => names.map((name) => new CustomDataItem(name)),
  });
  for (const resolver of [failing, customers, customers]) register(resolver);
  const labels = async () => (await executeResolversAsync()).map((item) => item.getLabel());

  expect(await labels()).toEqual(['Norrtel', 'Sudcom']);
  deregister(customers);
  expect(await labels()).toEqual([]);
});
