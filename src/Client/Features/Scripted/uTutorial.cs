using Host;

[Pending("the tutorial's overlay")]
public class uTutorial : UIBase
{
    /// <summary>The circle around what the player shall press.</summary>
    public Component? circle;
}
