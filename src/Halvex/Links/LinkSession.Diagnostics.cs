namespace Halvex;

public abstract partial class LinkSession
{
    /// <summary>The traffic of one session, which counts for its link too.</summary>
    public sealed class Diagnostics(LinkSession owner) : Link.Diagnostics
    {
        public override void AddBytesReceived(long count)
        {
            base.AddBytesReceived(count);
            owner.Link.Diag.AddBytesReceived(count);
        }

        public override void AddBytesSent(long count)
        {
            base.AddBytesSent(count);
            owner.Link.Diag.AddBytesSent(count);
        }

        public override void IncrementEventsReceived()
        {
            base.IncrementEventsReceived();
            owner.Link.Diag.IncrementEventsReceived();
        }

        public override void IncrementEventsSent()
        {
            base.IncrementEventsSent();
            owner.Link.Diag.IncrementEventsSent();
        }
    }
}
