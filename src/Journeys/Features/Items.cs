using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Items : JourneyFeature
{
    /// <summary>"item CODE [COUNT]": a stack, pieces of equipment or a currency.</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["item"] = static (player, n) => player.Grant(n[0], n.Length > 1 ? n[1] : 1, Reason.None),
    };

    public override void Equip(Player veteran) =>
        veteran.Grant(ItemTable.table_.Values.Where(static row => row is { eItemType: ItemType.Material, eSubType: not ItemSubType.EventItem })
            .Select(static row => new Prize(row.Index, 200)), Reason.None);

    public override void List(Belongings owned)
    {
        if (Qel.Logics.Item.instance.ItemRepository is not { } bag) return;
        foreach (var stack in bag.Items.Values) owned.Note($"item {stack.Id}", stack.Count);
        owned.Note("pieces", bag.EquipItems.Count);
        foreach (var piece in bag.EquipItems.Values)
            owned[$"piece {piece.Serial}"] = $"item {piece.Id} hero {piece.HeroId} stars {piece.Evolve} upgrade {piece.Upgrade} transcend {piece.Transcend} locked {piece.Lock}";
    }
}
