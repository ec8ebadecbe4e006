using System.Numerics;
using Host;
using Qel.Shared;

public partial class uHPBar
{
    /// <summary>Over somebody in a picture of a fight who belongs to no battle.</summary>
    /// <param name="sheet">On which it lies.</param>
    /// <param name="head">Where his head ends, from the middle of the screen.</param>
    public static void ShowSample(Transform sheet, Vector2 head, BattleType type, bool isFoe, float health)
    {
        var bar = UIManager.CreateUIObject<uHPBar>(sheet)!;
        bar.Anchor(null, health);
        bar.HideTimers();
        bar.progressHPBar_.SetProgressColor(isFoe ? HudLooks.Danger : HudLooks.Health);
        bar.battleTypeImg_.Sprite = CommonSprites.GetCardBattleType(type);
        bar.SceneObject.Rect.AnchoredPosition = Vector2.Round(head);
    }
}
