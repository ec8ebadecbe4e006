namespace Halvex;

public abstract partial class LinkSession
{
    readonly List<SendBuffer> txBuffers = [];
    readonly List<ArraySegment<byte>> txBufferList = [];
    List<Event> eventsToSend = [];
    List<Event> eventsSending = [];
    long lengthToSend;
    long lengthWaiting;
    bool txFlag;
    bool closeWhenSent;

    /// <summary>Whether something is being sent or waits to be.</summary>
    public bool IsBusy
    {
        get
        {
            lock (SyncRoot) return txFlag && !disposed;
        }
    }

    /// <summary>The frames of the batch, for the transport.</summary>
    protected List<ArraySegment<byte>> TxBufferList => txBufferList;

    /// <summary>Sends the event, or lets the batch after the current one take it.</summary>
    public void Send(Event e)
    {
        if (Link.Limits is { } limits && Interlocked.Add(ref lengthWaiting, e.GetLength()) > limits.Unsent && IsBusy)
        {
            Trace.Warn("{0} {1} doesn't read what it is sent", Link.Name, InternalHandle);
            OnDisconnect();
        }
        bool dropped, first;
        lock (SyncRoot)
        {
            dropped = disposed;
            if (!dropped) eventsToSend.Add(e);
            first = !txFlag && Enter();
            txFlag |= first;
        }
        if (first) _ = SendBatches();
        else if (!dropped) LogEvent("{0} {1} buffered {2}", e);
        else if (Trace.IsOn(TraceLevel.Info)) Trace.Info("{0} {1} dropped {2}", Link.Name, InternalHandle, e.Label());
    }

    /// <summary>Closes the session once the peer can read what was sent last.</summary>
    internal void CloseWhenSent()
    {
        lock (SyncRoot)
        {
            closeWhenSent = true;
            if (txFlag) return;
        }
        OnDisconnect();
    }

    /// <summary>Sends <see cref="TxBufferList"/> and returns the number of bytes.</summary>
    protected abstract ValueTask<int> SendInternal();

    protected virtual void OnEventSent(Event e)
    {
        Diag.IncrementEventsSent();
        HeartbeatStrategy?.OnSend(e);
        LogEvent("{0} {1} sending event {2}", e);
    }

    async Task SendBatches()
    {
        try
        {
            while (BeginSend())
                if (txBufferList.Count > 0)
                    OnSendInternal(await SendInternal().ConfigureAwait(false));
            if (closeWhenSent) OnDisconnect();
        }
        catch (Exception error)
        {
            OnTransportError("{0} {1} send error {2}", error);
        }
        finally
        {
            Leave();
        }
    }

    /// <summary>Makes frames of the events that wait; false when there are none and the batch was the last.</summary>
    bool BeginSend()
    {
        lock (SyncRoot)
        {
            eventsSending.Clear();
            if (disposed || eventsToSend.Count == 0) return txFlag = false;
            Interlocked.Exchange(ref lengthWaiting, 0);
            (eventsToSend, eventsSending) = (eventsSending, eventsToSend);
        }
        txBufferList.Clear();
        lengthToSend = 0;
        while (txBuffers.Count < eventsSending.Count) txBuffers.Add(new());
        for (int i = txBuffers.Count - 1; i >= eventsSending.Count; i--)
        {
            txBuffers[i].Dispose();
            txBuffers.RemoveAt(i);
        }
        bool tracing = Trace.IsOn(TraceLevel.Trace);
        for (int i = 0; i < eventsSending.Count; i++)
        {
            var e = eventsSending[i];
            if (tracing)
                Trace.Log("{0} {1} buffering event type {2} to send (#{3}/{4})", Link.Name, InternalHandle, e.GetTypeId(), i + 1, eventsSending.Count);
            if (Write(txBuffers[i], e)) Frame(txBuffers[i], e);
        }
        if (tracing) Trace.Log("{0} {1} serialized {2} events to send ({3} bytes)", Link.Name, InternalHandle, eventsSending.Count, lengthToSend);
        return true;
    }

    void OnSendInternal(int bytesTransferred)
    {
        Diag.AddBytesSent(bytesTransferred);
        if (!Trace.IsOn(TraceLevel.Trace)) return;
        foreach (var frame in txBuffers)
            Trace.Log("{0} {1} sent head {2}: {3}", Link.Name, InternalHandle, frame.HeaderLength, BitConverter.ToString(frame.HeaderBytes, 0, frame.HeaderLength));
        Trace.Log("{0} {1} sent {2}/{3} byte(s)", Link.Name, InternalHandle, bytesTransferred, lengthToSend);
    }

    /// <summary>False when the event can't be written, which costs this event only.</summary>
    bool Write(SendBuffer frame, Event e)
    {
        try
        {
            frame.Reset();
            var serializer = new Serializer(frame.Buffer);
            serializer.Write(e.GetTypeId());
            e.Serialize(serializer);
            return true;
        }
        catch (Exception error)
        {
            Trace.Error("{0} {1} error writing event {2} : {3}", Link.Name, InternalHandle, e.Label(), error);
            return false;
        }
    }

    void Frame(SendBuffer frame, Event e)
    {
        bool transformed = e._Transform && ChannelStrategy != null && ChannelStrategy.BeforeSend(frame.Buffer, (int)frame.Buffer.Length);
        BuildHeader(frame, transformed);
        frame.ListOccupiedSegments(txBufferList);
        lengthToSend += frame.Length;
        OnEventSent(e);
    }

    /// <summary>A frame begins with the length of its body and, as the lowest bit, whether the body is enciphered.</summary>
    protected virtual void BuildHeader(SendBuffer frame, bool transformed)
    {
        frame.HeaderLength = Serializer.WriteVariable(frame.HeaderBytes, (uint)frame.Buffer.Length << 1 | (transformed ? 1u : 0u));
        if (Trace.IsOn(TraceLevel.Trace))
            Trace.Log("{0} {1} built {2}-byte header {3} | {4}", Link.Name, InternalHandle, frame.HeaderLength, frame.Buffer.Length, transformed);
    }

    void LogEvent(string format, Event e)
    {
        var level = e is HeartbeatEvent ? TraceLevel.Trace : TraceLevel.Debug;
        if (Trace.IsOn(level)) Trace.Emit(level, format, Link.Name, InternalHandle, e.Label());
    }
}
