namespace Halvex;

public abstract partial class LinkSession
{
    readonly List<SendBuffer> txBuffers = [];
    readonly List<ArraySegment<byte>> txBufferList = [];
    List<Event> eventsToSend = [];
    List<Event> eventsSending = [];
    bool txFlag;
    bool closeWhenSent;

    /// <summary>Whether something is being sent or waits to be.</summary>
    public bool IsBusy
    {
        get
        {
            lock (SyncRoot) return txFlag;
        }
    }

    /// <summary>The frames of the batch, for the transport.</summary>
    protected List<ArraySegment<byte>> TxBufferList => txBufferList;

    /// <summary>Sends the event, or lets the batch after the current one take it.</summary>
    public void Send(Event e)
    {
        bool dropped;
        lock (SyncRoot)
        {
            dropped = disposed;
            if (!dropped)
            {
                eventsToSend.Add(e);
                if (txFlag) return;
                txFlag = true;
                users++;
            }
        }
        if (!dropped) _ = SendBatches();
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
                    Diag.AddBytesSent(await SendInternal().ConfigureAwait(false));
            if (closeWhenSent) OnDisconnect();
        }
        catch (Exception error)
        {
            OnTransportError("send", error);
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
            (eventsToSend, eventsSending) = (eventsSending, eventsToSend);
        }
        txBufferList.Clear();
        while (txBuffers.Count < eventsSending.Count) txBuffers.Add(new());
        for (int i = txBuffers.Count - 1; i >= eventsSending.Count; i--)
        {
            txBuffers[i].Dispose();
            txBuffers.RemoveAt(i);
        }
        for (int i = 0; i < eventsSending.Count; i++)
            if (Write(txBuffers[i], eventsSending[i]))
                Frame(txBuffers[i], eventsSending[i]);
        return true;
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
        OnEventSent(e);
    }

    /// <summary>A frame begins with the length of its body and, as the lowest bit, whether the body is enciphered.</summary>
    protected virtual void BuildHeader(SendBuffer frame, bool transformed) =>
        frame.HeaderLength = Serializer.WriteVariable(frame.HeaderBytes, (uint)frame.Buffer.Length << 1 | (transformed ? 1u : 0u));

    void LogEvent(string format, Event e)
    {
        var level = e is HeartbeatEvent ? TraceLevel.Trace : TraceLevel.Debug;
        if (Trace.IsOn(level)) Trace.Emit(level, format, Link.Name, InternalHandle, e.Label());
    }
}
