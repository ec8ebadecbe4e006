using Qel.Shared;
using Server;

namespace Journeys.Features;

internal sealed class Items : JourneyFeature
{
    /// <summary>"item CODE [COUNT]"</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["item"] = static (player, n) => Add(player, n[0], n.Length > 1 ? n[1] : 1),
    };

    public override void Equip(Player veteran)
    {
        foreach (var material in ItemTable.table_.Values.Where(static row => row.eItemType == ItemType.Material)) Add(veteran, material.Index, 200);
    }

    public override void List(Belongings owned)
    {
        foreach (var row in ItemTable.table_.Values) owned.Note($"item {row.Index}", Qel.Logics.Item.instance.GetItem(row.Index)?.Count ?? 0);
    }

    private static void Add(Player player, int code, int count)
    {
        if (player.Items.Find(item => item.Id == code) is { } stack) stack.Count += count;
        else player.Items.Add(new Item { Id = code, Count = count, RegTime = player.Realm.Now });
    }
}
