/*
 * Collects the switches and parameters for rims, dissolves, blurs and other effects on characters
 * and screens. The element objects are created here and filled in place by JSON, so a file can set
 * a single value of an effect.
 */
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
    public HitElement hitElement_ = new();
    /// <summary>
    /// Rims have two separate objects of one type, so the one for skillup can be tuned alone.
    /// </summary>
    public RimElement rimElement_ = new();
    public RimElement skillupRimElement_ = new();
    public float darkEffectFactor_ = 0.5f;
    public DissolveElement dissloveElement_ = new();
    public FadeAlphaElement fadealphaElement_ = new();
    public DirectionElement directionElement_ = new();
    public DirectionElement characterFadeElement_ = new();
    public BlurElement blurElement_ = new();
    public TvNoiseElement tvNoiseElement_ = new();
    public bool isConversationBlur_ = true;
    public int conversationBlurIterations_ = 2;
    /// <summary>
    /// Hex gets no alpha here, so WithAlpha adds it. In JSON it is the last two digits: #05050CB3
    /// is about the same, as B3 is 179 of 255.
    /// </summary>
    public Color Color_ = Color.Hex("05050C").WithAlpha(0.7f);
}
