using System.Numerics;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>What is worked on, on the anvil of a <see cref="ForgeScene"/>: its shadow lies on the metal, which glows around it.</summary>
public class ForgedPiece : Component, ILook
{
    /// <summary>The room above the anvil.</summary>
    public const float Width = 480, Height = 224;

    /// <summary>How large a weapon is, which lies, and a jewel, which stands; a drawing has a rim of its own.</summary>
    private const float Lying = 470, Standing = 262, Drawn = 250;

    /// <summary>What a picture leaves free below the piece, as a share of its size.</summary>
    private const float ModelRim = 0.04f, DrawnRim = 0.1f;

    private const float Halo = 560;

    private static readonly string[] jewels = ["ring", "necklace"];
    private static readonly Color heat = Color.Hex("FF6A14"), hottest = Color.Hex("FFD27A");

    [Ui] private Image piece_, shadow_, heat_, glow_, rays_;

    Box ILook.Look() =>
        Place(
                Shine(out rays_, "rays", 0, Halo, Halo),
                Shine(out glow_, "glow", 0, Halo, Halo * 0.8f),
                Shine(out heat_, "glow", -Height / 2 - 4, Width * 0.9f, 110),
                Lay(out shadow_, "blob", -Height / 2 + 5, Width * 0.8f, 26),
                new Box("piece").As(out piece_)
            )
            .Width(Width)
            .Height(Height);

    public void Show(ItemTable item) => Put(IconAtlases.Forged(item), item);

    /// <summary>Shows a piece still to be made: its shape in gold, or in the colour of embers where it has only a drawing.</summary>
    public void ShowPieceShape(ItemTable item)
    {
        var shape = IconAtlases.PieceShape(item);
        Put(shape ?? IconAtlases.Treasure(item), item);
        (piece_.Additive, piece_.Color) = shape is null ? (1, hottest) : (0, Color.White);
    }

    /// <summary>Empties the anvil.</summary>
    public void Clear() => piece_.Enabled = shadow_.Enabled = false;

    /// <summary>What shines behind it.</summary>
    /// <param name="strength">Of rays, beside the glow.</param>
    public void Shine(Color colour, float strength = 0)
    {
        glow_.Color = colour with { A = 0.5f + strength / 2 };
        rays_.Color = colour with { A = strength };
    }

    private void Put(Sprite picture, ItemTable item)
    {
        bool isModel = IconAtlases.IsModelled(item);
        bool stands = Array.Exists(jewels, kind => item.Icon.StartsWith(kind, StringComparison.Ordinal));
        float size = !isModel ? Drawn : stands ? Standing : Lying;
        Looks.Show(piece_, picture);
        (piece_.Enabled, piece_.RaycastTarget, shadow_.Enabled) = (true, false, true);
        piece_.Put(SceneObject, Alignment.LowerCenter, 0, -size * (isModel ? ModelRim : DrawnRim), size, size);
        shadow_.Rect.SizeDelta = new Vector2(size * (isModel && !stands ? 0.8f : 0.66f), 26);
    }

    private static Box Shine(out Image light, string particle, float y, float width, float height)
    {
        var box = Lay(out light, particle, y, width, height);
        (light.Additive, light.Color) = (1, heat with { A = 0.85f });
        return box;
    }

    private static Box Lay(out Image image, string particle, float y, float width, float height)
    {
        var box = new Box(particle).As(out image).At(Alignment.MiddleCenter, 0, y, width, height);
        (image.Sprite, image.Color, image.RaycastTarget) = ("particle/" + particle, Theme.Ink with { A = 0.85f }, false);
        return box;
    }
}
