using Host;
using Rendering;

/// <summary>Holds what the cameras see at a moment, and lets it fade into the live picture.</summary>
public sealed class CameraScreenShot() : ScreenEffect(PassKind.Still, 0)
{
    private const float FadeTime = 0.8f;

    public void Initialize() => (Amount, Enabled) = (0, false);

    public void DoCapture()
    {
        (Amount, Enabled) = (1, true);
        TakePicture();
    }

    protected override void OnFrame()
    {
        if (Clock.Frame <= AskedIn + 1) return;
        Amount -= Clock.Delta / FadeTime;
        if (Amount <= 0) Initialize();
    }
}
