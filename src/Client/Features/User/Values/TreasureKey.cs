/*
 * Keeps two short values in one integer, so that a kind of summon can be passed and compared as a
 * single number. Factories and setters all go through Pack, and the getters undo it; a setter
 * reads the other half and packs it again unchanged.
 */
using Qel.Shared;

/// <summary>A kind of summon: its treasure type and, in the upper half, which of its chances apply.</summary>
public record struct TreasureKey(int treasureKey_)
{
    public short treasureType_ { readonly get => (short)treasureKey_; set => treasureKey_ = Pack(value, probabilityValue_); }
    public short probabilityValue_ { readonly get => (short)(treasureKey_ >> 16); set => treasureKey_ = Pack(treasureType_, value); }

    public readonly TreasureType TreasureType => (TreasureType)treasureType_;
    public readonly ProbabilityValue ProbabilityValue => (ProbabilityValue)probabilityValue_;

    public static TreasureKey MakeTreasureKey(short treasureType, short probabilityValue) => new(Pack(treasureType, probabilityValue));
    public static TreasureKey MakeTreasureKey(TreasureTable table) => MakeTreasureKey(table.TreasureType, table.ProbabilityValue);

    /// <summary>The summon with its usual chances.</summary>
    public static TreasureKey GetTreaseureKey(TreasureType treasureType) =>
        MakeTreasureKey((short)treasureType, (short)ProbabilityValue.Default);

    public void Refresh(TreasureTable table) => this = MakeTreasureKey(table);
    public void Refresh(TreasureType treasureType) => this = GetTreaseureKey(treasureType);
    public void ChangeTreasureType(TreasureType treasureType) => treasureType_ = (short)treasureType;

    /// <summary>
    /// The cast to ushort keeps a negative type from filling the upper half with ones. Type 3 with
    /// chance 2 gives 2 * 65536 + 3 = 131075; the getters cut that back to 3 and shift it down to
    /// 2.
    /// </summary>
    private static int Pack(short treasureType, short probabilityValue) => probabilityValue << 16 | (ushort)treasureType;
}

public static partial class TreasureExtended
{
    public static TreasureKey GetTreasureKey(this TreasureTable table) => TreasureKey.MakeTreasureKey(table);
}
