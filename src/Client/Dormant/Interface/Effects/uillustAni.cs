/*
 * Plays one clip on an animation component, which is added if missing; without a clip it only
 * logs.
 */
using Host;

/// <summary>Moves a picture.</summary>
public class uillustAni : Component
{
    [Set] public QelAnimation? illustAni_;
    [Set] public MotionClip? illustAniClip_;

    public void Play()
    {
        if (illustAni_ == null) illustAni_ = this.GetOrAddComponent<QelAnimation>();
        if (illustAniClip_ is null)
        {
            QelDebug.Log("illustAniClip Null!!");
            return;
        }
        // The list is replaced, so the clip is there when Play asks for its name.
        illustAni_.clips_ = [illustAniClip_];
        illustAni_.Play(illustAniClip_.Name);
    }
}
