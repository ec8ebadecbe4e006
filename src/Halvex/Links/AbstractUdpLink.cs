/*
 * Carries events over one IPv4 UDP socket, one serialized event to a datagram. Listen needs a
 * bound socket and starts a loop that receives into a single reused buffer, undoes the transform,
 * deserializes the event and delivers it under the handle of its sender. Send only queues: a
 * caller that finds no sending loop at work starts SendDatagrams, which drains the queue and ends
 * when it is empty. Two locks split the state, gate for the peer maps and syncRoot for the queue
 * and its flag. Subclasses supply the two socket calls.
 */
using System.Net;
using System.Net.Sockets;

namespace Halvex;

/// <summary>
/// Sends and receives events as single datagrams of at most one buffer block. It has no sessions: its peers are the end
/// points that its owner adds, each under a handle. A failure costs the one datagram that it concerns.
/// </summary>
public abstract class AbstractUdpLink(string name) : Link(name)
{
    const int PauseAfterError = 100;

    /// <summary>
    /// Guards map and reverseMap, which mirror each other: a handle in one has its end point in the
    /// other.
    /// </summary>
    readonly Lock gate = new();
    readonly SortedDictionary<int, IPEndPoint> map = [];
    readonly Dictionary<IPEndPoint, int> reverseMap = [];
    readonly Lock syncRoot = new();
    readonly Queue<Event> txQueue = new();
    /// <summary>
    /// True while a SendDatagrams loop is at work. Changed only under syncRoot, so that one loop at
    /// a time takes events from the queue and they go out in the order of Send.
    /// </summary>
    bool txFlag;

    /// <summary>Applied to every datagram; both ends have to agree on it beforehand.</summary>
    public IBufferTransform? BufferTransform { get; set; }

    public IPEndPoint? LocalEndPoint => Socket.LocalEndPoint as IPEndPoint;

    protected Socket Socket { get; } = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);

    public AbstractUdpLink Bind(int localPort)
    {
        Socket.Bind(new IPEndPoint(IPAddress.Any, localPort));
        return this;
    }

    public void Listen()
    {
        if (!Socket.IsBound) throw new InvalidOperationException($"{Name} isn't bound to a port");
        Socket.SetSocketOption(SocketOptionLevel.IP, SocketOptionName.PacketInformation, true);
        _ = Task.Run(ReceiveDatagrams);
    }

    public int AddEndPoint(IPEndPoint endPoint)
    {
        lock (gate)
        {
            // A known end point keeps its handle; a second one would leave the first behind in map
            // and never give it back to the pool.
            if (reverseMap.TryGetValue(endPoint, out int handle)) return handle;
            handle = LinkHandlePool.Acquire();
            map[handle] = endPoint;
            return reverseMap[endPoint] = handle;
        }
    }

    public IPEndPoint? GetEndPoint(int handle)
    {
        lock (gate) return map.GetValueOrDefault(handle);
    }

    /// <summary>
    /// Returns 0 for an end point that isn't a known peer; Read then delivers the event without
    /// setting a handle on it.
    /// </summary>
    public int GetHandle(IPEndPoint endPoint)
    {
        lock (gate) return reverseMap.GetValueOrDefault(endPoint);
    }

    public void RemoveEndPoint(IPEndPoint endPoint)
    {
        lock (gate)
        {
            // Only the call that takes the entry out releases the handle, so that a repeated
            // removal can't give back a number that is in use elsewhere by then.
            if (!reverseMap.Remove(endPoint, out int handle)) return;
            map.Remove(handle);
            LinkHandlePool.Release(handle);
        }
    }

    public void RemoveHandle(int handle)
    {
        if (GetEndPoint(handle) is { } endPoint) RemoveEndPoint(endPoint);
    }

    public override void Send(Event e)
    {
        if (!MaySend(e)) return;
        lock (syncRoot)
        {
            txQueue.Enqueue(e);
            if (txFlag) return;
            txFlag = true;
        }
        // Not awaited: the loop runs on the caller's thread up to the first send that doesn't
        // complete at once.
        _ = SendDatagrams();
    }

    /// <summary>Receives one datagram and returns its length.</summary>
    protected abstract ValueTask<(int Count, IPEndPoint Sender)> ReceiveFromInternal(ArraySegment<byte> room);

    protected abstract ValueTask<int> SendToInternal(ArraySegment<byte> datagram, IPEndPoint peer);

    protected override void Dispose(bool disposing)
    {
        if (Disposed) return;
        base.Dispose(disposing);
        // Comes after base.Dispose, so that the receive loop, which tests Disposed when its
        // receive breaks off, ends without logging an error.
        Socket.Dispose();
        BufferTransform?.Dispose();
        lock (gate)
        {
            // The keys are copied because RemoveHandle changes the map during the loop. It also
            // enters gate again, which Lock allows to the thread that holds it.
            foreach (int handle in map.Keys.ToArray()) RemoveHandle(handle);
        }
    }

    async Task ReceiveDatagrams()
    {
        using var buffer = new Buffer();
        var room = new ArraySegment<byte>(buffer.FirstSegment.Array, buffer.FirstSegment.Offset, Buffer.BlockSize);
        while (!Disposed)
        {
            try
            {
                buffer.Reset();
                var (count, sender) = await ReceiveFromInternal(room).ConfigureAwait(false);
                // An empty datagram is legal in UDP and doesn't announce an end, as zero bytes
                // would in TCP. It holds no event, so the loop goes on.
                if (count == 0) continue;
                Diag.AddBytesReceived(count);
                // The socket wrote straight into the array, so the buffer has to be told how many
                // bytes it now holds.
                buffer.Stretch(count);
                Read(buffer, count, GetHandle(sender));
            }
            catch (Exception error) when (!Disposed)
            {
                Trace.Info(error is SocketException ? "{0} recvfrom error {1}" : "{0} recv error {1}", Name, Reason(error));
                // Keeps a lasting error from turning the loop into a busy one.
                await Task.Delay(PauseAfterError).ConfigureAwait(false);
            }
            catch (Exception)
            {
                // Closing the socket ended the receive.
            }
        }
    }

    void Read(Buffer buffer, int count, int handle)
    {
        try
        {
            // The plain body can be shorter than what came, for example once padding is gone, so
            // the length to read is the one that the transform returns.
            if (BufferTransform != null) buffer.MarkToRead(BufferTransform.InverseTransform(buffer, count));
        }
        catch (Exception error)
        {
            LogUndecipherable(handle, error);
            return;
        }
        buffer.Rewind();
        var reader = new Deserializer(buffer, EventFactory);
        if (!TryReadType(reader, handle, out int typeId)) return;
        if (CreateReceived(typeId, handle) is not { } e || !TryLoad(e, reader, handle) || !MayReceive(e, handle)) return;
        if (handle != 0) e._Handle = handle;
        Diag.IncrementEventsReceived();
        if (Trace.IsOn(TraceLevel.Debug)) Trace.Debug("{0} {1} received event {2}", Name, handle, e.Label());
        Deliver(e);
    }

    async Task SendDatagrams()
    {
        using var buffer = new Buffer();
        while (Next() is { } e)
        {
            try
            {
                if (FindPeer(e) is not { } peer || !Write(buffer, e)) continue;
                var datagram = new ArraySegment<byte>(buffer.FirstSegment.Array, buffer.FirstSegment.Offset, (int)buffer.Length);
                Diag.IncrementEventsSent();
                Diag.AddBytesSent(await SendToInternal(datagram, peer).ConfigureAwait(false));
                if (Trace.IsOn(TraceLevel.Debug)) Trace.Debug("{0} {1} sent event {2}", Name, GetHandle(peer), e.Label());
            }
            catch (Exception error)
            {
                if (!Disposed) Trace.Info(error is SocketException ? "{0} sendto error {1}" : "{0} send error {1}", Name, Reason(error));
            }
        }
    }

    /// <summary>
    /// Finds the queue empty and clears the flag in one locked step. In two steps, a Send in
    /// between would still see the flag set and start no loop, and its event would lie there until
    /// the next Send.
    /// </summary>
    Event? Next()
    {
        lock (syncRoot)
        {
            txFlag = txQueue.TryDequeue(out var e);
            return e;
        }
    }

    /// <summary>The peer whose handle the event carries; the only one there is if it carries none.</summary>
    IPEndPoint? FindPeer(Event e)
    {
        int peers;
        lock (gate)
        {
            peers = map.Count;
            // With a single peer under handle 7, an event with handle 0 goes to that peer. With
            // two peers, handle 0 names neither of them, and the event is dropped with a warning.
            if (peers == 1 && e._Handle == 0) return map.Values.First();
            if (map.TryGetValue(e._Handle, out var peer)) return peer;
        }
        if (peers == 0) Trace.Warn("{0} no known peers - dropped event {1}", Name, e.Label());
        else Trace.Warn("{0} unknown handle {1} - dropped event {2}", Name, e._Handle, e.Label());
        return null;
    }

    bool Write(Buffer buffer, Event e)
    {
        buffer.Reset();
        var serializer = new Serializer(buffer);
        serializer.Write(e.GetTypeId());
        e.Serialize(serializer);
        BufferTransform?.Transform(buffer, (int)buffer.Length);
        // Tested after the transform, because that may lengthen the body. The caller sends only
        // the first segment, so a longer event would go out cut off.
        if (buffer.Length <= Buffer.BlockSize) return true;
        Trace.Warn("{0} dropped big event {1}", Name, e.Label());
        return false;
    }
}
