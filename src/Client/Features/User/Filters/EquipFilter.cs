using Qel.Shared;
using QelNotify.Lobby;
using ItemTypeInfo = Qel.Objects.Item.ItemTypeInfo;

public partial class EquipFilter : ListFilter
{
    private const int equipTypeID = 0, evolveID = 1, tierID = 2, optionTypeID = 3;

    public const string EquipSellFilterKey = "EquipSell";
    public const string EquipUpgradeFilterKey = "EquipUpgrade";

    /// <summary>Plain and fine pieces of up to three stars, which may be used up.</summary>
    public static readonly List<int> Common = [0, 0b111, 0b11];

    public EquipFilter() : this(0, 0, 0, 0) { }
    public EquipFilter(int equipType, int evolve, int tier, int optionType) : base(equipType, evolve, tier, optionType) { }

    /// <summary>What was left the last time.</summary>
    public List<ItemTypeInfo> itemTypeInfoList { get; } = [];

    /// <summary>Keeps the pieces that may be used up: locked ones never are.</summary>
    public void ApplyEquipFilter(List<ItemTypeInfo> infos)
    {
        itemTypeInfoList.Clear();
        itemTypeInfoList.AddRange(infos.Where(info => info.Type == Qel.Objects.Item.ItemType.EquipItem
            && Qel.Logics.Item.instance.GetEquipItem(info.data) is { Lock: false } piece && Shows(piece)));
        SaveFilter();
    }

    private bool Shows(Qel.Objects.EquipItem piece) => Shows(equipTypeID, GetEquipType(KindOf(piece)))
        && Shows(evolveID, piece.Evolve) && Shows(tierID, piece.equipItemTable_?.ItemTier ?? 0)
        && Shows(optionTypeID, GetOptionType(piece.equipItemTable_?.eOptionType ?? OptionType.None));

    /// <summary>As material, a piece made for feeding counts as the kind that it feeds.</summary>
    private ItemSubType KindOf(Qel.Objects.EquipItem piece) =>
        piece.itemTable_?.eSubType is not { } type ? ItemSubType.None
        : filterKey_ == EquipUpgradeFilterKey && ItemRules.IsExperiencePiece(type) ? EquipGrowthRules.FedBy(type)
        : type;

    /// <summary>The place of a slot among the toggles, counted from 1.</summary>
    public static int GetEquipType(ItemSubType type) => type switch
    {
        ItemSubType.Weapon => 1,
        ItemSubType.Armor => 2,
        ItemSubType.Helm => 3,
        ItemSubType.Ring => 4,
        ItemSubType.Armulet => 5,
        ItemSubType.Private => 6,
        _ => 0,
    };

    public static int GetOptionType(OptionType type) => type switch
    {
        OptionType.Ironskin => 1,
        OptionType.Indomitable => 2,
        OptionType.Fury => 3,
        OptionType.Smite => 4,
        OptionType.Breakthrough => 5,
        OptionType.ChainAttack => 6,
        _ => 0,
    };

    protected override void Announce() => UpdateEquipFilter.TempInstance.BroadCast();
}
