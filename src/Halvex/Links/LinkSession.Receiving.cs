using System.Net.Sockets;

namespace Halvex;

public abstract partial class LinkSession
{
    const int LongestHeader = 5;

    readonly Buffer rxBuffer = new();
    readonly List<ArraySegment<byte>> rxBufferList = [];
    Deserializer? reader;
    int lengthToReceive = -1;
    bool rxTransformed;

    /// <summary>The free room that the transport receives into.</summary>
    protected List<ArraySegment<byte>> RxBufferList => rxBufferList;

    /// <summary>Receives for as long as the session lives, on threads other than the caller's.</summary>
    public void BeginReceive()
    {
        if (Enter()) ThreadPool.UnsafeQueueUserWorkItem(static session => _ = session.ReceiveFrames(), this, false);
    }

    /// <summary>Receives into <see cref="RxBufferList"/> and returns the number of bytes, 0 when the peer has closed.</summary>
    protected abstract ValueTask<int> ReceiveInternal();

    /// <summary>True when the session itself takes the event.</summary>
    protected virtual bool Process(Event e) => false;

    protected virtual void OnEventReceived(Event e)
    {
        Diag.IncrementEventsReceived();
        LogEvent("{0} {1} received event {2}", e);
    }

    async Task ReceiveFrames()
    {
        try
        {
            while (!disposed)
            {
                rxBufferList.Clear();
                rxBuffer.ListAvailableSegments(rxBufferList);
                int count = await ReceiveInternal().ConfigureAwait(false);
                if (count > 0) OnReceiveInternal(count);
                else OnPeerClosed();
            }
            OnDisconnect();
        }
        catch (Exception error)
        {
            OnTransportError("{0} {1} recv error {2}", error);
        }
        finally
        {
            Leave();
        }
    }

    void OnPeerClosed()
    {
        if (lengthToReceive >= 0 || !rxBuffer.IsEmpty) throw new EndOfStreamException("the connection ended within a frame");
        if (!disposed) Trace.Info("{0} {1} disconnected", Link.Name, InternalHandle);
        OnDisconnect();
    }

    /// <summary>Reads the frames that the received bytes complete.</summary>
    void OnReceiveInternal(int count)
    {
        Diag.AddBytesReceived(count);
        HeartbeatStrategy?.OnReceive();
        rxBuffer.Stretch(count);
        while (!disposed && (lengthToReceive >= 0 || ParseHeader()) && rxBuffer.Length >= lengthToReceive)
        {
            if (!ReadFrame(lengthToReceive)) OnDisconnect();
            rxBuffer.MarkToRead(lengthToReceive);
            rxBuffer.Trim();
            lengthToReceive = -1;
        }
    }

    /// <summary>Takes the header off the buffer; false when it hasn't arrived whole.</summary>
    protected virtual bool ParseHeader()
    {
        uint header = 0;
        for (int i = 0; i < rxBuffer.Length; i++)
        {
            if (i == LongestHeader) throw new InvalidDataException("a frame header has no end");
            byte bits = rxBuffer[i];
            header |= (uint)(bits & 0x7F) << (7 * i);
            if (bits >= 0x80) continue;
            int length = (int)(header >> 1), allowed = (Connected ? Link.Limits?.Frame : Link.Limits?.OpeningFrame) ?? Config.MaxFrameLength;
            if (length > allowed) throw new InvalidDataException($"a frame of {length} bytes is announced, {allowed} are allowed");
            rxBuffer.Shrink(i + 1);
            lengthToReceive = length;
            rxTransformed = (header & 1) != 0;
            return true;
        }
        return false;
    }

    /// <summary>
    /// False when the session can't go on, for a reason that is then in the log. A client does without a message that it
    /// can't read; a server doesn't listen to whoever sends one.
    /// </summary>
    bool ReadFrame(int length)
    {
        if (Trace.IsOn(TraceLevel.Trace)) Trace.Log("{0} {1} marked {2} byte(s) to read", Link.Name, InternalHandle, length);
        try
        {
            if (rxTransformed && ChannelStrategy != null) length = ChannelStrategy.AfterReceive(rxBuffer, length);
        }
        catch (Exception error)
        {
            Link.LogUndecipherable(InternalHandle, error);
            return false;
        }
        rxBuffer.MarkToRead(length);
        rxBuffer.Rewind();
        reader ??= new(rxBuffer, Link.EventFactory);
        if (!Link.TryReadType(reader, InternalHandle, out int typeId)) return Polarity;
        if (ChannelStrategy != null && !ChannelStrategy.Admits(typeId, rxTransformed))
            throw new InvalidDataException($"event type {typeId} came {(rxTransformed ? "enciphered" : "plain")} at the wrong time");
        if (Link.CreateReceived(typeId, InternalHandle) is not { } e) return true;
        if (!Link.TryLoad(e, reader, InternalHandle)) return Polarity;
        OnEventReceived(e);
        if (ChannelStrategy?.Process(e) != true && HeartbeatStrategy?.Process(e) != true && !Process(e)) Post(e);
        return true;
    }

    void Post(Event e)
    {
        if (!Connected || !Link.MayReceive(e, InternalHandle)) return;
        e._Handle = Handle;
        if (!Link.OnPreprocess(this, e)) return;
        lock (Link.Reporting)
        {
            // After the end the handle is nobody's, and whoever took note of it now would never be told to forget it.
            if (Connected) Link.Deliver(e);
        }
    }

    /// <summary>Ends the session with the reason in the log, unless closing it is what caused the error.</summary>
    void OnTransportError(string format, Exception error)
    {
        // Connections get lost all the time; anything else is somebody's mistake.
        var level = error is SocketException or IOException { InnerException: SocketException } ? TraceLevel.Info : TraceLevel.Warning;
        if (!disposed) Trace.Emit(level, format, Link.Name, InternalHandle, Halvex.Link.Reason(error));
        OnDisconnect();
    }
}
