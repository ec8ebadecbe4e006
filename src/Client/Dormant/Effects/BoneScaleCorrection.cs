/*
 * When enabled, finds the first transform below it named bip001, in any letter case and even if
 * inactive, and sets its scale.
 */
using Host;

namespace Rendering;

/// <summary>Scales the root bone of a model once.</summary>
public sealed class BoneScaleCorrection : Component
{
    [Set] private float scale_ = 1;

    private Transform? rootBones_;

    protected override void OnEnabled()
    {
        // Once found, the bone isn't scaled again; after a miss, the next enabling searches anew.
        if (rootBones_ != null) return;
        rootBones_ = Array.Find(
            GetComponentsInChildren<Transform>(includeInactive: true),
            static t => t.Name.Equals("bip001", StringComparison.OrdinalIgnoreCase)
        );
        if (rootBones_ != null) rootBones_.LocalScale = new(scale_);
        else QelDebug.Log($"BoneScaleCorrection: '{Name}' has no root bone.");
    }
}
