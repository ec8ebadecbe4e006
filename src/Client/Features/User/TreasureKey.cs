/// <summary>A kind of summon: its treasure type and which of its chances apply.</summary>
public readonly record struct TreasureKey(int treasureKey_)
{
    public short treasureType_ => (short)treasureKey_;
    public short probabilityValue_ => (short)(treasureKey_ >> 16);

    public static TreasureKey MakeTreasureKey(short treasureType, short probabilityValue) =>
        new(probabilityValue << 16 | (ushort)treasureType);
}
