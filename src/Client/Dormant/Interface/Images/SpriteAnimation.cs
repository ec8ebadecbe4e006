using System.Collections;
using Host;

/// <summary>Shows a list of images one after the other, all of them in a second, over and over.</summary>
public class SpriteAnimation : Component
{
    [Set] public Image? image_;
    [Set] public List<Sprite?> sprites_ = [];
    [Set] public bool isEnableStart_ = true;

    private float progressTime_;
    private StepTask? coroutine_;

    public void PlayImage()
    {
        Release();
        if (sprites_.Count > 0) coroutine_ = StartTask(CoPlay());
    }

    /// <summary>Stops at one of the images.</summary>
    public void StopImage(int index)
    {
        Release();
        if (image_ != null && index >= 0 && index < sprites_.Count) image_.Sprite = sprites_[index];
    }

    public void Release()
    {
        coroutine_?.Stop();
        coroutine_ = null;
    }

    protected override void OnEnabled()
    {
        if (isEnableStart_) PlayImage();
    }

    private IEnumerator CoPlay()
    {
        for (progressTime_ = 0; image_ != null; progressTime_ += Clock.Delta)
        {
            image_.Sprite = sprites_[(int)(progressTime_ * sprites_.Count) % sprites_.Count];
            yield return null;
        }
    }
}
