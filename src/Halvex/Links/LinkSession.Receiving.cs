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
                if (count == 0)
                {
                    Trace.Info("{0} {1} disconnected", Link.Name, InternalHandle);
                    break;
                }
                OnReceiveInternal(count);
            }
            OnDisconnect();
        }
        catch (Exception error)
        {
            OnTransportError("recv", error);
        }
        finally
        {
            Leave();
        }
    }

    /// <summary>Reads the frames that the received bytes complete.</summary>
    void OnReceiveInternal(int count)
    {
        Diag.AddBytesReceived(count);
        HeartbeatStrategy?.OnReceive();
        rxBuffer.Stretch(count);
        while (!disposed && (lengthToReceive >= 0 || ParseHeader()) && rxBuffer.Length >= lengthToReceive)
        {
            ReadFrame(lengthToReceive);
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
            int length = (int)(header >> 1);
            if (length > Config.MaxFrameLength)
                throw new InvalidDataException($"a frame of {length} bytes is announced, {Config.MaxFrameLength} are allowed");
            rxBuffer.Shrink(i + 1);
            lengthToReceive = length;
            rxTransformed = (header & 1) != 0;
            return true;
        }
        return false;
    }

    void ReadFrame(int length)
    {
        if (rxTransformed && ChannelStrategy != null) length = ChannelStrategy.AfterReceive(rxBuffer, length);
        rxBuffer.MarkToRead(length);
        rxBuffer.Rewind();
        reader ??= new(rxBuffer, Link.EventFactory);
        reader.Read(out int typeId);
        if (ChannelStrategy != null && !ChannelStrategy.Admits(typeId, rxTransformed))
            throw new InvalidDataException($"event type {typeId} came {(rxTransformed ? "enciphered" : "plain")} at the wrong time");
        if (Link.CreateEvent(typeId) is not { } e)
        {
            Trace.Info("{0} {1} unknown event type id {2}", Link.Name, InternalHandle, typeId);
            return;
        }
        e.Deserialize(reader);
        OnEventReceived(e);
        if (ChannelStrategy?.Process(e) == true || HeartbeatStrategy?.Process(e) == true || Process(e)) return;
        if (!Link.MayReceive(e, InternalHandle)) return;
        e._Handle = Handle;
        if (Link.OnPreprocess(this, e)) Link.Deliver(e);
    }

    /// <summary>Ends the session with the reason in the log, unless closing it is what caused the error.</summary>
    void OnTransportError(string operation, Exception error)
    {
        if (!disposed)
        {
            if (error is SocketException or IOException { InnerException: SocketException })
                Trace.Info("{0} {1} {2} error {3}", Link.Name, InternalHandle, operation, error.Message);
            else
                Trace.Warn("{0} {1} {2} failed, closing : {3} {4}", Link.Name, InternalHandle, operation, error.GetType().Name, error.Message);
        }
        OnDisconnect();
    }
}
