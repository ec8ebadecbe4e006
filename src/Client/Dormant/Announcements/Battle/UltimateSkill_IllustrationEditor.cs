/*
 * Carries a skin index, position and scale for an illustration, which start and reset to index 0,
 * no offset and scale 1.
 */
using System.Numerics;
using QelMessenger;

namespace QelNotify.Battle;

public class UltimateSkill_IllustrationEditor : Messenger<UltimateSkill_IllustrationEditor>
{
    public int skinIndex_;
    public Vector2 vPos_ = Vector2.Zero;
    public float scale_ = 1;

    protected override void OnReset()
    {
        skinIndex_ = 0;
        vPos_ = Vector2.Zero;
        scale_ = 1;
    }
}
