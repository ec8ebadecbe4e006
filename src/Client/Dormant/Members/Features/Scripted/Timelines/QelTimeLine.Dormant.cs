public partial class QelTimeLine
{
    /// <summary>
    /// Needs a director; one matching event clip is enough.
    /// </summary>
    public bool ExistEventTrack(TimelineExt.EventID kind) =>
        director!.Clips.Exists(clip => clip is TimelineExt.Event evt && evt.eventID == kind);
}
