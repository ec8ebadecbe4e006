/*
 * Switches on the object's Mask when a ripple starts, adding one if there is none, and switches it
 * off once OnEnd hears that no ripple is left.
 */
using Host;

namespace Ripple;

/// <summary>Shows the shapes only inside the button while a ripple runs.</summary>
public class uRippleMaskImpl : Component
{
    private Mask? mask_;
    private bool isCreate_;

    public void OnStart(PointerEvent? eventData)
    {
        if (mask_ == null) mask_ = GetComponent<Mask>();
        if (mask_ == null)
        {
            mask_ = SceneObject.AddComponent<Mask>();
            isCreate_ = true;
        }
        mask_.Enabled = true;
    }

    public void OnEnd(PointerEvent? eventData, int rippleCount)
    {
        if (rippleCount < 1) mask_.SafeEnabled(false);
    }

    protected override void OnDisabled()
    {
        // A mask that the object already had is left alone; only one added here is destroyed.
        if (isCreate_) Destroy(mask_);
        (mask_, isCreate_) = (null, false);
    }
}
