using Qel.Consts;

namespace Qel.Shared;

/// <summary>Why a piece can't go into a combine. The values are the texts that tell the player.</summary>
public enum CombineRefusal
{
    None = 0, OtherKindOrStars = 4508, NoTopStone = 11135, OtherStars = 11149, TopStone = 11150, OtherStone = 11151, NotCapped = 11163,
    NoMoreStars = 60110009, NoHigherTier = 60110010,
}

/// <summary>
/// Which two pieces become one. There are three modes: a star more, a higher tier at the same stars, and the myth.
/// Reforge stones go by the first two, under types of their own.
/// </summary>
public static class EquipCombineRules
{
    private const int TierBelowMyth = EquipGrowthRules.MythTier - 1;

    public static CombineType ModeOf(CombineType type) => type switch
    {
        CombineType.EquipReforgeEvolve => CombineType.EquipEvolve,
        CombineType.EquipReforgeStar => CombineType.EquipStar,
        _ => type,
    };

    public static CombineType TypeFor(CombineType mode, PieceFacts target) => (mode, target.IsStone) switch
    {
        (CombineType.EquipEvolve, true) => CombineType.EquipReforgeEvolve,
        (CombineType.EquipStar, true) => CombineType.EquipReforgeStar,
        _ => mode,
    };

    public static UnitGrowthTable? CostRow(CombineType type, int evolve) => type switch
    {
        CombineType.EquipEvolve => GrowthType.EquipEvolve,
        CombineType.EquipStar => GrowthType.EquipStar,
        CombineType.EquipReforgeStar => GrowthType.EquipReforgeStar,
        CombineType.EquipReforgeEvolve => GrowthType.EquipReforgeEvolve,
        CombineType.M_EquipUpgrade => GrowthType.M_EquipUpgrade,
        _ => (GrowthType?)null,
    } is { } growth ? HeroRules.GrowthRow(growth, BattleType.None, evolve) : null;

    /// <summary>A row whose first reward is the box from which the new piece is drawn.</summary>
    public static CombineTable? Recipe(CombineType type, PieceFacts target) =>
        CombineTable.table_.Values.FirstOrDefault(row => row.CombineType == (int)type && row.Ref_EquipID == target.Row.Index);

    public static int StarsOfResult(CombineType mode, int evolve) => mode switch
    {
        CombineType.EquipStar => evolve,
        CombineType.M_EquipUpgrade => ItemConst.MaxEvolve,
        _ => Math.Min(evolve + 1, ItemConst.MaxEvolve),
    };

    public static bool IsReadyForMyth(PieceFacts piece) => piece.Transcend >= ItemConst.MaxTranscend && piece.IsCapped
        && Enumerable.Range(0, piece.OptionCount).All(piece.IsOptionCapped) && ItemRules.CombineRow(piece.Row.Index, TierBelowMyth) is not null;

    /// <summary>Whether it is offered at all. Stones have no upgrades to finish first.</summary>
    public static bool IsCandidate(CombineType mode, PieceFacts? target, PieceFacts piece) => mode == CombineType.M_EquipUpgrade
        ? target is { } first ? piece.Row.Index == first.Row.Index : IsReadyForMyth(piece)
        : (piece.IsStone || piece.IsCapped) && piece is { Transcend: 0, Tier: <= TierBelowMyth };

    /// <summary>Keepsakes have only one tier, and the last one is reached only by the myth.</summary>
    public static bool HasHigherTier(PieceFacts piece) => piece.IsStone ? !piece.IsTopStone
        : piece.Kind != ItemSubType.Private && piece.Tier < TierBelowMyth;

    public static CombineRefusal CheckTarget(CombineType mode, PieceFacts piece) => mode switch
    {
        CombineType.M_EquipUpgrade => CombineRefusal.None,
        _ when piece.Evolve >= ItemConst.MaxEvolve && !HasHigherTier(piece) => CombineRefusal.NoMoreStars,
        CombineType.EquipStar => Unless(piece.IsStone || HasHigherTier(piece), CombineRefusal.NoHigherTier),
        _ when piece.IsStone => Unless(piece.IsTopStone, CombineRefusal.NoTopStone),
        _ => piece.Evolve >= ItemConst.MaxEvolve ? CombineRefusal.NoMoreStars : Unless(piece.IsCapped, CombineRefusal.NotCapped),
    };

    /// <summary>What a piece can become at all: as a rule one with another star.</summary>
    public static CombineType FirstMode(PieceFacts piece) =>
        !piece.IsStone && piece.Evolve >= ItemConst.MaxEvolve ? CombineType.EquipStar : CombineType.EquipEvolve;

    public static CombineRefusal CheckMaterial(CombineType mode, PieceFacts target, PieceFacts piece)
    {
        bool sameStars = piece.Evolve == target.Evolve;
        if (target.IsStone && !piece.IsStone) return mode == CombineType.EquipEvolve ? CombineRefusal.NoTopStone : CombineRefusal.OtherStars;
        if (piece.Kind != target.Kind) return CombineRefusal.OtherKindOrStars;
        if (!target.IsStone) return !sameStars ? CombineRefusal.OtherKindOrStars : Unless(mode != CombineType.EquipEvolve || piece.IsCapped, CombineRefusal.NotCapped);
        if (mode == CombineType.EquipEvolve) return Unless(sameStars && piece.Tier == target.Tier && piece.Evolve < ItemConst.MaxEvolve, CombineRefusal.OtherStone);
        return sameStars ? Unless(!piece.IsTopStone, CombineRefusal.TopStone) : CombineRefusal.OtherStars;
    }

    private static CombineRefusal Unless(bool fine, CombineRefusal refusal) => fine ? CombineRefusal.None : refusal;
}
