/*
 * Exposes the zoom type and floor effect transform, and turns the head down by a fixed vector.
 */
using Host;

public partial class SHeroInfoView
{
    public eZoomType CurrentZoomType => currentZoomType_;
    public Transform HeroFloorEffectPos => heroFloorEffectPos_;
    public void HeadLookDown() => HeadLook(new(0, -40, -10));
}
