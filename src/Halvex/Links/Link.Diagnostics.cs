namespace Halvex;

public abstract partial class Link
{
    /// <summary>Traffic since the beginning and since the last reset.</summary>
    public class Diagnostics
    {
        Counter bytesReceived, bytesSent, eventsReceived, eventsSent;

        public long TotalBytesReceived => bytesReceived.Total;
        public long TotalBytesSent => bytesSent.Total;
        public long TotalEventsReceived => eventsReceived.Total;
        public long TotalEventsSent => eventsSent.Total;
        public long BytesReceived => bytesReceived.Current;
        public long BytesSent => bytesSent.Current;
        public long EventsReceived => eventsReceived.Current;
        public long EventsSent => eventsSent.Current;

        public virtual void AddBytesReceived(long count) => bytesReceived.Add(count);
        public virtual void AddBytesSent(long count) => bytesSent.Add(count);
        public virtual void IncrementEventsReceived() => eventsReceived.Add(1);
        public virtual void IncrementEventsSent() => eventsSent.Add(1);

        public void ResetBytesReceived() => bytesReceived.Reset();
        public void ResetBytesSent() => bytesSent.Reset();
        public void ResetEventsReceived() => eventsReceived.Reset();
        public void ResetEventsSent() => eventsSent.Reset();

        struct Counter
        {
            long total, current;

            public readonly long Total => Volatile.Read(in total);
            public readonly long Current => Volatile.Read(in current);

            public void Add(long count)
            {
                Interlocked.Add(ref total, count);
                Interlocked.Add(ref current, count);
            }

            public void Reset() => Interlocked.Exchange(ref current, 0);
        }
    }
}
