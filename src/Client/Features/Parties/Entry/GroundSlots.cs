using Host;
using Qel.Shared;
using static Kit;

/// <summary>The places of a party on its field: round stones in the colours of its lines, which all that is about a line wears.</summary>
internal static class GroundSlots
{
    /// <summary>Places after those of the lines, which count from the front; the last belongs to nobody yet.</summary>
    public const int Spirit = 3, Free = 4;

    /// <summary>The picture of a stone, and how far above its middle that of the stone's face lies.</summary>
    public const float Width = 132, Height = Width / 2, Face = Width * 9 / 256;

    private const float PlusSize = 56, PlusAbove = 30;

    private static readonly string[] stones =
    [
        "panel/slot-front",
        "panel/slot-middle",
        "panel/slot-back",
        "panel/slot-spirit",
        "panel/slot-free",
    ];
    private static readonly Color[] plates = [Color.Hex("B8415A"), Color.Hex("2F8F6C"), Color.Hex("3F6CC8"), Color.Hex("7A50C4")];
    private static readonly Color[] letters = [Color.Hex("FFB4A4"), Color.Hex("A8F0B8"), Color.Hex("AAD4FF"), Color.Hex("DCC4FF")];

    public static int PlaceOf(BattleArrayLine line) => line - BattleArrayLine.Front;

    /// <summary>The colour of a plate that is about a line.</summary>
    public static Color PlateOf(int place) => plates[place];

    /// <summary>The colour of a line's name on a dark ground.</summary>
    public static Color LettersOf(int place) => letters[place];

    public static Box Stone(int place) => Stone(out _).Shows(place);

    public static Box Stone(out Image stone)
    {
        var box = new Box("stone").As(out stone);
        (stone.Type, stone.RaycastTarget) = (ImageType.Simple, false);
        return box;
    }

    public static void Show(Image stone, int place) => stone.Sprite = stones[place];

    /// <summary>Around a stone that is chosen.</summary>
    public static Box Light()
    {
        var box = Stone(out var light);
        light.Sprite = "panel/slot-light";
        return box;
    }

    /// <summary>Over a stone on which somebody may still stand.</summary>
    public static Box Plus()
    {
        var box = Stone(out var plus);
        plus.Sprite = "panel/slot-plus";
        return box.At(Alignment.MiddleCenter, 0, PlusAbove, PlusSize, PlusSize);
    }

    /// <summary>A stone that waits for somebody.</summary>
    public static Box Vacant() => Place(Stone(Free).Inside(), Plus());

    private static Box Shows(this Box stone, int place)
    {
        stone.As(out Image image);
        Show(image, place);
        return stone;
    }
}
