/*
 * Lays two shorts over one int, so setting Tier or SubType changes TierKey and SetKey changes
 * both. On a little-endian machine tier 3 with sub-type 2 gives 2 * 65536 + 3 = 131075.
 */
using System.Runtime.InteropServices;

namespace QelNotify;

/// <summary>A hero's tier and sub-type as one number.</summary>
[StructLayout(LayoutKind.Explicit)]
public partial record struct HeroTierKey
{
    [FieldOffset(0)] private int heroTierKey_;
    [FieldOffset(0)] private short heroTier_;
    [FieldOffset(2)] private short heroSubType_;

    public readonly int TierKey => heroTierKey_;
    public sbyte Tier { readonly get => (sbyte)heroTier_; set => heroTier_ = value; }
    public sbyte SubType { readonly get => (sbyte)heroSubType_; set => heroSubType_ = value; }

    public void SetKey(int key) => heroTierKey_ = key;
}
