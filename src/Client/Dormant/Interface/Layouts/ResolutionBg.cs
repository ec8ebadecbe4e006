using Host;

/// <summary>Gives a background the shape of 16 to 9, from the screen's width or its height.</summary>
public class ResolutionBg : QelScenelet
{
    public enum eResolutionType { Height, Width }

    [Set] public eResolutionType eType_;

    protected override void OnCreated()
    {
        if (eType_ == eResolutionType.Height)
        {
            SceneObject.Rect.SizeDelta = new(Screen.Height * 16 / 9, 0);
            return;
        }
        int height = Screen.Width * 9 / 16;
        SceneObject.Rect.SizeDelta = new(0, height);
        QelDebug.Log(Screen.Width.ToString());
        QelDebug.Log(height.ToString());
    }
}
