namespace Halvex;

// What sessions and datagram links do alike with a body. The handle names its sender in the log.
public abstract partial class Link
{
    /// <summary>An error for the log, which says what was wrong but shows none of the bytes.</summary>
    internal static string Reason(Exception error) => $"{error.GetType().Name} {error.Message}";

    internal void LogUndecipherable(int handle, Exception error) =>
        Trace.Warn("{0} {1} buffer inv transform error: {2}", Name, handle, Reason(error));

    /// <summary>False for a body that is too short even for a type id.</summary>
    internal bool TryReadType(Deserializer reader, int handle, out int typeId)
    {
        try
        {
            reader.Read(out typeId);
            return true;
        }
        catch (EndOfStreamException error)
        {
            Trace.Warn("{0} {1} error loading event: {2}", Name, handle, Reason(error));
            typeId = 0;
            return false;
        }
    }

    /// <summary>Null for a type id that nobody here knows, such as of a newer peer.</summary>
    internal Event? CreateReceived(int typeId, int handle)
    {
        var e = CreateEvent(typeId);
        if (e is null) Trace.Info("{0} {1} unknown event type id {2}", Name, handle, typeId);
        return e;
    }

    /// <summary>Fills the event from the body; false when that breaks the format.</summary>
    internal bool TryLoad(Event e, Deserializer reader, int handle)
    {
        try
        {
            e.Deserialize(reader);
            return true;
        }
        catch (Exception error)
        {
            Trace.Warn("{0} {1} error loading event {2}: {3}", Name, handle, e.GetTypeId(), Reason(error));
            return false;
        }
    }

    /// <summary>
    /// Whether a received event may be posted. The framework's own events never may: they are for the strategies of a
    /// session, and on the hub they would drive all flows.
    /// </summary>
    internal bool MayReceive(Event e, int handle)
    {
        if (e.GetTypeId() < 0) return false;
        if (Accepts == null || Accepts(e)) return true;
        Trace.Warn("{0} {1} refused event {2}", Name, handle, e.Label());
        return false;
    }

    internal void Deliver(Event e)
    {
        e.ReceivedOn = this;
        Hub.Feed(e);
    }
}
