using System.Numerics;
using Host;
using Qel.Shared;

public partial class uDamage
{
    /// <summary>What a blow has done, in a picture of a fight that belongs to no battle.</summary>
    /// <param name="place">Of its middle, from the middle of the screen.</param>
    /// <param name="face">Of whoever has struck.</param>
    public static void ShowSample(Transform sheet, Vector2 place, int damage, string face)
    {
        const float Scale = 1.3f, Beside = 33;
        var number = UIManager.CreateUIObject<uDamage>(sheet)!;
        number.SceneObject.Rect.AnchoredPosition = Vector2.Round(place) - new Vector2(0, OverPoint);
        number.damageText_.text = damage.ToString();
        number.damageText_.Color = ColorOf(eDamageResultType.Damage, default, isCritical: true, isHero: false);
        number.damageText_.Style = LetterStyle.Great;
        number.moveRt_.LocalScale = new(Scale);
        number.face_.ShowPicture(IconAtlases.Face(face));
        number.foes_.Enabled = false;
        foreach (var part in (ReadOnlySpan<Image>)[number.own_, number.face_])
            part.Rect.AnchoredPosition = new(-Beside - 8 * damage.ToString().Length, part == number.face_ ? FaceUp : 0);
    }
}
