using System.Numerics;
using System.Runtime.CompilerServices;
using Host;
using static Kit;

/// <summary>How every result of the forge looks: the piece large on the anvil, light behind it, and beside it what it has become.</summary>
internal static class PieceResult
{
    public const float Height = 590;

    private const float SceneWidth = 404, SceneTop = 78, SceneFoot = 90, FromEdge = 26;
    private const float PieceSize = 310, Raised = 14, Light = 440;

    /// <param name="front">What lies before the hearth.</param>
    public static Box Sheet(Words title, Action close, Box front, params ReadOnlySpan<Box?> facts)
    {
        (front.FillsWidth, front.FillsHeight) = (true, true);
        return ResultSheet(
                PopupSize.Wide,
                Title(title),
                close,
                Row(ForgeScene.Behind(front).Width(SceneWidth), Column([Space(), .. facts, Space()]).Grow()).Loose().Grow()
            )
            .Height(Height);
    }

    public static Box Piece(out uEquipment_GrowthEquipSlot piece, [CallerArgumentExpression(nameof(piece))] string name = "")
    {
        var box = Widget(out piece, name).Size(PieceSize);
        // The lines beside it say all that its card would.
        piece.Card.Transform.LocalScale = default;
        Radiance.Under(piece.SceneObject, Vector2.Zero, Light);
        return box;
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
