using Host;

/// <summary>Leaves a trail of fading copies behind the body on its object.</summary>
public sealed class AfterImage : Component
{
    private const float Strongest = 0.55f;

    private readonly Stack<Ghost> imagePoolList_ = [];
    private float duration_, interval_, fadeTime_, scale_, untilNext;
    private Color rimColor_, emissiveColor_;

    private List<Ghost> imageList_ => GetComponent<ModelRenderer>()!.Ghosts;

    /// <param name="duration">How long copies are made.</param>
    /// <param name="fadeout">How long each is seen.</param>
    public void Play(float duration, float interval, float fadeout, Color rimColor, Color emissiveColor, float scale)
    {
        duration_ = duration;
        interval_ = interval;
        fadeTime_ = fadeout;
        rimColor_ = rimColor;
        emissiveColor_ = emissiveColor;
        scale_ = scale;
        (untilNext, Enabled) = (0, true);
    }

    protected override void OnFrame()
    {
        var images = imageList_;
        for (int i = images.Count - 1; i >= 0; i--)
        {
            if ((images[i].Opacity -= Strongest * Clock.Delta / fadeTime_) > 0) continue;
            imagePoolList_.Push(images[i]);
            images.RemoveAt(i);
        }
        if (duration_ >= 0 && untilNext <= 0)
        {
            var image = imagePoolList_.TryPop(out var used) ? used : new();
            image.Rim = rimColor_;
            image.Glow = emissiveColor_;
            image.Scale = scale_;
            image.Opacity = Strongest;
            untilNext = interval_;
            image.Place = FightPicture.Shown(Transform.Position, GetComponentInParent<ZORBattleObject>());
            image.Bones.Clear();
            images.Add(image);
        }
        (duration_, untilNext) = (duration_ - Clock.Delta, untilNext - Clock.Delta);
        Enabled = duration_ >= 0 || images.Count > 0;
    }

    protected override void OnDisabled()
    {
        duration_ = -1;
        if (GetComponent<ModelRenderer>() is { } body) body.Ghosts.Clear();
    }
}
