using System.Numerics;
using System.Runtime.CompilerServices;
using Host;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>How every result of the forge looks: the piece large on the anvil, light behind it, and beside it what it has become.</summary>
internal static class PieceResult
{
    public const float Height = 590;

    private const float SceneWidth = 404, SceneTop = 78, SceneFoot = 90, FromEdge = 26;
    private const float PieceSize = 310, Raised = 26, Halo = 460, Light = 440, CardSize = 124;
    private const float TitleSize = 42, Coloured = 0.45f;
    private const int MostStars = 6;
    private static readonly Vector2 card = new(0.5f, 0.12f);

    /// <summary>The colour of small letters on the brown sheet.</summary>
    public static readonly Color Faint = Color.Hex("F0D6B0");

    /// <param name="front">What lies before the hearth.</param>
    /// <param name="light">The colour of the deed, in which the whole forge lies.</param>
    public static Box Sheet(Words title, Action close, Color light, Box front, params ReadOnlySpan<Box?> facts)
    {
        (front.FillsWidth, front.FillsHeight) = (true, true);
        var sheet = ResultSheet(
                PopupSize.Wide,
                Title(title).Sized(TitleSize).Edged(),
                close,
                Row(ForgeScene.Behind(front, light: light).Width(SceneWidth), Column([Space(), .. facts, Space()]).Grow()).Loose().Grow()
            )
            .Height(Height);
        var window = RoomBackdrop.Around("forge", Color.Lerp(Color.White, light, Coloured));
        window.GetComponentInChildren<Radiance>(includeInactive: true)!.Tint(light);
        return sheet;
    }

    /// <summary>What it is, above its name, and its stars beside both.</summary>
    public static Box Header(out QelText kind, out QelText name, Box? stars) =>
        Row(Column(Label(out kind).Tint(Faint), Heading(out name)).Flush().Grow(), stars);

    public static Box Stars(out List<Image> stars, float size = 26) =>
        Row(Several(out stars, MostStars, (out star, _) => Picture(out star, "star", size))).Flush().Hug();

    /// <summary>As on the card: those of transcending take the places of the first.</summary>
    public static void ShowStars(List<Image> stars, Piece piece, int transcend)
    {
        foreach (var (index, star) in stars.Index())
        {
            Looks.Show(star, index < transcend ? "icons/tier/violet_star" : Theme.Icon("star"));
            star.Color = index < Math.Max(piece.Evolve, transcend) ? Color.White : Color.Black with { A = 0.4f };
        }
    }

    /// <summary>What has been gained, in great letters on one line before dark rays.</summary>
    public static Box Banner(out QelText gain, float letters, float height, [CallerArgumentExpression(nameof(gain))] string name = "")
    {
        var words = Title(out gain, name).Sized(letters).Tint(Theme.Gold).Edged().Grow();
        (gain.BestFit, gain.MinSize, gain.Wraps) = (true, (float)Letters.Large, false);
        return Layers(
                Place(CraftResult.Shine("rays", Halo, 0.4f), CraftResult.Shine("glow", Halo, 0.3f)).As(out RectMask _),
                Row(words).Pad(16, 0)
            )
            .On("shade")
            .Height(height);
    }

    /// <param name="light">The colour of the deed.</param>
    /// <param name="weight">How much of a deed it is: the piece is larger then, and its light stronger.</param>
    public static Box Treasure(
        out uEquipment_GrowthEquipSlot piece,
        Color light,
        float weight = 1,
        [CallerArgumentExpression(nameof(piece))] string name = ""
    )
    {
        var box = uEquipment_GrowthEquipSlot.OnAnvil(out piece, PieceSize, card, CardSize, name);
        piece.Grow(weight);
        Radiance.Under(piece.SceneObject, Vector2.Zero, Light).Tint(light);
        if (weight > 1) Burst(piece.SceneObject, light);
        return box;
    }

    /// <summary>The light of a great deed is stronger, but ends before the words beside it.</summary>
    private static void Burst(SceneObject piece, Color light)
    {
        ReadOnlySpan<(string, float, float)> lights = [("glow", 1.36f, 0.85f), ("rays", 1.4f, 0.9f)];
        foreach (var (particle, size, strength) in lights)
        {
            var image = new SceneObject("burst", piece, ui: true).AddComponent<Image>();
            image.Put(piece, Alignment.MiddleCenter, 0, 0, PieceSize * size, PieceSize * size);
            image.Sprite = "particle/" + particle;
            image.Additive = 1;
            image.RaycastTarget = false;
            image.Color = light with { A = strength };
            image.Transform.SetAsFirstSibling();
        }
    }

    public static Box AtMiddle(Box piece) => piece.At(Alignment.MiddleCenter, 0, Raised, PieceSize, PieceSize);

    /// <summary>Counted from the corner of the sheet.</summary>
    public static Box OnAnvil(Box piece) => piece.At(
        Alignment.UpperLeft,
        FromEdge + (SceneWidth - PieceSize) / 2,
        Raised - SceneTop - (Height - SceneTop - SceneFoot - PieceSize) / 2,
        PieceSize,
        PieceSize
    );
}
