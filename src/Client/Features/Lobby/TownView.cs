using Host;

/// <summary>The stage on which the town shows a hero.</summary>
[Pending("the stage of the town")]
public class TownView : QelScenelet, Qel.View.IView
{
    /// <summary>Where the hero stands.</summary>
    [Set] public Transform? heroPos_;
    [Set] public Camera? heroCamera_;

    public Camera? Camera => heroCamera_;
}
