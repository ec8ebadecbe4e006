using System.Numerics;
using Host;
using Qel.Shared;

public partial class uDamage
{
    /// <summary>What a blow has done, in a picture of a fight that belongs to no battle.</summary>
    /// <param name="place">Of its middle, from the middle of the screen.</param>
    public static void ShowSample(Transform sheet, Vector2 place, int damage)
    {
        var number = UIManager.CreateUIObject<uDamage>(sheet)!;
        number.SceneObject.Rect.AnchoredPosition = Vector2.Round(place) - new Vector2(0, OverBar);
        number.damageText_.text = damage.ToString();
        number.damageText_.Color = ColorOf(eDamageResultType.Damage, default, isCritical: true, isHero: false);
    }
}
