using Host;

/// <summary>The shine on a worn piece that belongs to a complete set.</summary>
public class uItemSetObject : Component
{
    private const int BlueGroup = 3;

    private GlintManager.eEffectTag tag_;
    private ZORGlint? effect_;

    public static uItemSetObject CreateObject(Transform parent, int group)
    {
        var place = new SceneObject(nameof(uItemSetObject), parent.SceneObject, ui: true);
        UIBase.ResetTransform((UIRect)place.Transform);
        var made = place.AddComponent<uItemSetObject>();
        made.tag_ =
            group == BlueGroup ? GlintManager.eEffectTag.BattleResultRewardLoop_blue : GlintManager.eEffectTag.BattleResultRewardLoop_puple;
        return made;
    }

    public void Show()
    {
        SceneObject.SetActive(true);
        if (effect_ == null) GlintManager.GetGlintOnTheUI(tag_, UIBase.FindParentUI(Transform), Transform, out effect_, true);
    }

    public void Hide()
    {
        GlintManager.ClearGlint(ref effect_);
        SceneObject.SetActive(false);
    }
}
