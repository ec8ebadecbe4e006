using Host;
using eEffectTag = GlintManager.eEffectTag;

/// <summary>The effects of a window or a card, each made when it first plays.</summary>
public sealed class WindowEffects
{
    private readonly Dictionary<eEffectTag, ZORGlint?> made = [];

    public void Play(eEffectTag tag, Transform at)
    {
        var window = UIBase.FindParentUI(at);
        if (window == null) return;
        var glint = made.GetValueOrDefault(tag);
        window.ShowUIEffect(tag, at, ref glint, 1);
        made[tag] = glint;
    }

    /// <summary>Ends them and gives them back to their pools.</summary>
    public void Clear()
    {
        foreach (var glint in made.Values) ZORGlint.SafeDeActive(glint, true);
        made.Clear();
    }
}
