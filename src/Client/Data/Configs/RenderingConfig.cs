using Host;
using Rendering;

namespace DesignConfig;

/// <summary>Which effects characters and screens show.</summary>
public sealed class RenderingConfig : ConfigAsset<RenderingConfig>
{
    public bool isTargetRim_ = true;
    public bool isCasterRim_;
    public float occlusionHeroRange_ = 3.5f;
    public float occlusionHeroMinAlpha_ = 0.05f;
    public HitElement? hitElement_;
    public RimElement? rimElement_;
    public RimElement? skillupRimElement_;
    public float darkEffectFactor_ = 0.5f;
    public DissolveElement? dissloveElement_;
    public FadeAlphaElement? fadealphaElement_;
    public DirectionElement? directionElement_;
    public DirectionElement? characterFadeElement_;
    public BlurElement? blurElement_;
    public string? distortionTex_;
    public TvNoiseElement? tvNoiseElement_;
    public bool isConversationBlur_ = true;
    public Color Color_ = Color.Hex("05050C").WithAlpha(0.7f);
    public float conversationBlurSize_ = 3;
    public int conversationBlurIterations_ = 2;
}
