/*
 * Lays one integer over the four bytes of an emblem in the same memory, so writing either side
 * changes the other without conversion. Image hands out the integer, while the setters work on the
 * bytes. Random and given emblems both take their limits from the guild's emblem lists, read at
 * the moment of the call.
 */
using System.Runtime.InteropServices;
using Qel.Logics;
using Qel.Shared;

/// <summary>A guild's emblem: a background and a symbol, each with its colour.</summary>
[StructLayout(LayoutKind.Explicit)]
public partial record struct GuildImage
{
    /// <summary>
    /// Sets all bits, so each of the four bytes reads 255.
    /// </summary>
    private const int Empty = -1;
    private const int Colors = 60;

    [FieldOffset(0), Key] private int guildImage_;
    [FieldOffset(0)] private byte backgroundType_;
    [FieldOffset(1)] private byte backgroundColor_;
    [FieldOffset(2)] private byte symbolType_;
    [FieldOffset(3)] private byte symbolColor_;

    public readonly int Image => guildImage_;
    public byte BackGroundType { readonly get => backgroundType_; set => backgroundType_ = value; }
    public byte BackGroundColor { readonly get => backgroundColor_; set => backgroundColor_ = value; }
    public byte SymbolType { readonly get => symbolType_; set => symbolType_ = value; }
    public byte SymbolColor { readonly get => symbolColor_; set => symbolColor_ = value; }

    private static int Backgrounds => Guild.instance.BackGroundEmblemList.Count;
    private static int Symbols => Guild.instance.SymbolEmblemList.Count;

    public static int CreateEmptyGuildImage() => Empty;

    public static int CreateRandomGuildImage()
    {
        GuildImage image = default;
        image.SetRandomGuildImage();
        return image.Image;
    }

    public void Set(GuildImage other) => this = other;

    public void Set(byte backgroundType, byte backgroundColor, byte symbolType, byte symbolColor) =>
        (backgroundType_, backgroundColor_, symbolType_, symbolColor_) = (backgroundType, backgroundColor, symbolType, symbolColor);

    public void SetEmpty() => guildImage_ = Empty;

    public void SetRandomGuildImage() => Set(Any(Backgrounds), Any(Colors), Any(Symbols), Any(Colors));

    /// <summary>
    /// The integer is stored first because the bytes read below are its parts. A byte past its
    /// limit drops to the last entry: with 60 colours, 200 becomes 59. Empty doesn't stay empty
    /// here, since its colour bytes drop to 59 as well.
    /// </summary>
    public void SetGuildImage(int guildImage)
    {
        guildImage_ = guildImage;
        Set(
            Within(backgroundType_, Backgrounds),
            Within(backgroundColor_, Colors),
            Within(symbolType_, Symbols),
            Within(symbolColor_, Colors)
        );
    }

    /// <summary>
    /// An empty list counts as one entry, so the upper bound is at least 1.
    /// </summary>
    private static byte Any(int count) => (byte)Host.Dice.Range(0, Math.Max(count, 1));
    private static byte Within(byte value, int count) => (byte)Math.Min(value, Math.Max(count - 1, 0));
}
