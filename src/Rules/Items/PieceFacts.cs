using Qel.Consts;

namespace Qel.Shared;

/// <summary>What the rules of growth read of a piece, whether the server's record or the client's object stands behind it.</summary>
public readonly record struct PieceFacts(ItemTable Item, EquipItemTable Row, IEquip State, int Transcend)
{
    /// <summary>With the stars added, the key of the highest tier of reforge stone.</summary>
    private const int ReforgeStoneTiers = 3037;

    public ItemSubType Kind => Item.eSubType;
    public int Tier => Row.ItemTier;
    public int Evolve => State.Evolve;
    public int Upgrade => State.Upgrade;
    public bool IsStone => ItemRules.IsReforgeStone(Kind);
    public bool IsTopStone => IsStone && Tier == TopStoneTier(Evolve);
    public bool IsCapped => Upgrade >= ItemConst.GetEquipmentMaxUpgrade(Transcend);
    public int OptionCount => ItemRules.OptionsOf(Row).Count();

    public static int TopStoneTier(int evolve) => Global.Int(ReforgeStoneTiers + evolve);

    public static PieceFacts? Of(EquipItem piece) =>
        ItemTable.table_.FindData(piece.Id) is { } item && ItemRules.EquipRowOf(item) is { } row ? new(item, row, piece, piece.WValue) : null;

    public int OptionLevel(int option) => option switch
    {
        0 => State.RandomStatus1, 1 => State.RandomStatus2, 2 => State.RandomStatus3, 3 => State.RandomStatus4, _ => State.RandomStatus5,
    };

    public bool IsOptionCapped(int option) => OptionLevel(option) >= ItemConst.GetMaxOptionLevel(Transcend, option);
}
