using Host;

/// <summary>An effect of the battle's screen at one of its elements. It comes out of the pool when it is first shown.</summary>
internal sealed class HudEffect(GlintManager.eEffectTag tag, int orderOverHud = 1)
{
    /// <summary>The element that an effect of scale 1 suits.</summary>
    private const float UsualSize = 120;

    private ZORGlint? glint;
    private Transform? node;

    // The pool takes an effect that has ended back, and may give it to somebody else.
    private bool IsHeld => glint != null && glint.Transform.Parent == node;

    public bool IsShown => IsHeld && glint!.SceneObject.ActiveSelf;

    /// <summary>Plays the effect from its beginning.</summary>
    public void Play(Transform at)
    {
        if (IsHeld && node == at)
        {
            glint!.Glint.DeActive(false);
            glint.Glint.Active();
            return;
        }
        Despawn();
        node = at;
        GlintManager.GetGlintOnTheUI(tag, UIManager.GetUI(eUIType.battle_mainUI), orderOverHud, at, out glint, show: true);
        if (glint != null && at is UIRect place) glint.Glint.SetScaleCustom(MathF.Min(place.Width, place.Height) / UsualSize);
    }

    /// <summary>Shows or hides the effect; one that is shown there already goes on.</summary>
    public void Show(Transform at, bool shown = true)
    {
        if (!shown) Hide();
        else if (!IsShown || node != at) Play(at);
    }

    public void Hide()
    {
        if (IsShown) glint!.Glint.DeActive(false);
    }

    public void Despawn()
    {
        if (IsHeld) glint!.Glint.DeActive(true);
        glint = null;
    }
}
