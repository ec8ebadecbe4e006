using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("the inventory")]
public class Item : BaseLogic<Item>
{
    [Pending("the inventory")]
    public void AddItems(List<Shared.Item>? list) => Pending.Note();

    [Pending("the inventory")]
    public void OnEquipItemInventory(List<EquipItem>? list) => Pending.Note();

    [Pending("the inventory")]
    public Shared.Item? GetItem(int index)
    {
        Pending.Note();
        return null;
    }
}
