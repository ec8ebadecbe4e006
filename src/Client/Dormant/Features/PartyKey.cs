using System.Runtime.InteropServices;
using Qel.Shared;

/// <summary>One of the parties that the player has arranged for a kind of content.</summary>
[StructLayout(LayoutKind.Explicit)]
public record struct PartyKey
{
    private const int Empty = -1;

    [FieldOffset(0), Key] public int partyKey_;
    [FieldOffset(0)] public short partyType_;
    [FieldOffset(2)] public short partyIndex_;

    public readonly byte Type => (byte)partyType_;
    public readonly byte Index => (byte)partyIndex_;
    public readonly bool IsValidate => partyType_ != Empty && partyIndex_ != Empty;

    public static PartyKey MakePartyKey(byte partyType, int presetIndex)
    {
        PartyKey key = default;
        key.Update(partyType, presetIndex);
        return key;
    }

    public static PartyKey GetIntroPartyKey() => MakePartyKey(PartyType.Intro, 0);

    public void Update(byte partyType, int presetIndex) => (partyType_, partyIndex_) = (partyType, (short)presetIndex);
    public void Update(PartyKey other) => Update(other.Type, other.Index);
    public void UpdateType(byte partyType) => partyType_ = partyType;
    public void UpdateIndex(byte presetIndex) => partyIndex_ = presetIndex;
    public void UpdateIndex(sbyte presetIndex) => partyIndex_ = presetIndex;
    public void DoEmpty() => partyKey_ = Empty;
}
