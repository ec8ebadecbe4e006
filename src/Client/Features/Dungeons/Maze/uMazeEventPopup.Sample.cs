/*
 * Shows the popup with a find of 4000 gold.
 */
using Qel;
using Qel.Shared;

public partial class uMazeEventPopup : ISample
{
    object? ISample.Parameter()
    {
        var sample = Param.Pop();
        (sample.eventType, sample.eventValue) = (EventType.Gold, 4000);
        return sample;
    }
}
