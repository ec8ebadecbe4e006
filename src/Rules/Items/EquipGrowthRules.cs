using Qel.Consts;

namespace Qel.Shared;

/// <summary>What a piece takes as material to be levelled, reforged or transcended, and what that costs.</summary>
public static class EquipGrowthRules
{
    public const int MythTier = 7;

    private const int LevelUpCosts = 1240; // plus the material's stars: a balance constant
    private const int TierToTranscend = 3082, StarsToTranscend = 3083, UpgradeOfTranscendMaterial = 3091; // keys of design values
    private const int ToExperiencePiece = ItemSubType.Weapon_EXP - ItemSubType.Weapon;

    /// <summary>The kind of equipment for which such an experience piece is made.</summary>
    public static ItemSubType FedBy(ItemSubType experiencePiece) => experiencePiece - ToExperiencePiece;

    public static bool Feeds(PieceFacts target, PieceFacts material) =>
        material.Kind == target.Kind || ItemRules.IsSlot(target.Kind) && material.Kind == target.Kind + ToExperiencePiece;

    public static int LevelUpGold(int materialEvolve) => (int)(BalanceConstantTable.table_.FindData(LevelUpCosts + materialEvolve)?.Value ?? 0);

    public static bool Reforges(PieceFacts target, PieceFacts material) => material.IsStone
        ? ItemRules.SlotOf(material.Kind) == target.Kind && material.Tier == target.Tier && material.Evolve == target.Evolve
            && (target.Row.eReforgePossibleType != ReforgePossibleType.SameIndex || material.Item.Index == target.Item.Index)
        : material.Row.GroupID == target.Row.GroupID;

    /// <summary>The options that a reforge can raise at all. Of a keepsake that is its skill, whose level is that of the first option.</summary>
    public static int ReforgeOptionCount(PieceFacts piece) => piece.Kind == ItemSubType.Private ? (piece.Row.SkillIndex > 0 ? 1 : 0) : piece.OptionCount;

    public static List<int> OpenOptions(PieceFacts piece) => [.. Enumerable.Range(0, ReforgeOptionCount(piece)).Where(option => !piece.IsOptionCapped(option))];

    /// <summary>The price rises with all levels so far.</summary>
    public static UnitGrowthTable? ReforgeRow(PieceFacts piece)
    {
        int step = Enumerable.Range(0, piece.Kind == ItemSubType.Private ? 1 : piece.OptionCount).Sum(piece.OptionLevel);
        return HeroRules.GrowthRow(GrowthType.Reforge, BattleType.None, step, piece.Evolve);
    }

    public static bool IsFineEnoughToTranscend(int evolve, int tier) => evolve >= Global.Int(StarsToTranscend) && tier >= Global.Int(TierToTranscend);

    public static bool IsKindThatTranscends(ItemSubType kind) => kind is >= ItemSubType.Weapon and <= ItemSubType.Helm;

    public static bool CanTranscend(PieceFacts piece) =>
        IsFineEnoughToTranscend(piece.Evolve, piece.Tier) && IsKindThatTranscends(piece.Kind) && piece.Transcend < ItemConst.MaxTranscend && piece.IsCapped;

    public static bool Transcends(PieceFacts target, PieceFacts material) =>
        material.Row.Index == target.Row.Index && material.Evolve == Global.Int(StarsToTranscend) && material.Tier >= Global.Int(TierToTranscend);

    public static bool IsRipeTranscendMaterial(PieceFacts material) => material.Upgrade >= Global.Int(UpgradeOfTranscendMaterial);

    public static UnitGrowthTable? TranscendRow(PieceFacts piece) => HeroRules.GrowthRow(TranscendGrowth(piece.Item), BattleType.None, piece.Transcend);

    public static GrowthType TranscendGrowth(ItemTable item) => (item.eSubType, item.ItemTier == MythTier) switch
    {
        (ItemSubType.Weapon, true) => GrowthType.M_EquipTranscendence_Waepon,
        (ItemSubType.Helm, var myth) => myth ? GrowthType.M_EquipTranscendence_Helm : GrowthType.EquipTranscendence_Helm,
        (ItemSubType.Armor, var myth) => myth ? GrowthType.M_EquipTranscendence_Armor : GrowthType.EquipTranscendence_Armor,
        (ItemSubType.Ring, var myth) => myth ? GrowthType.M_EquipTranscendence_Ring : GrowthType.EquipTranscendence_Ring,
        (ItemSubType.Armulet, var myth) => myth ? GrowthType.M_EquipTranscendence_Armulet : GrowthType.EquipTranscendence_Armulet,
        _ => GrowthType.EquipTranscendence_Waepon,
    };
}
