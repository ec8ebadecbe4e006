namespace Halvex;

/// <summary>
/// The handshake and the cipher of one session. Both sides run the same steps, so each gets from the other, in this order
/// and once each, a request, a response and an acknowledgement, all plain; from then on everything is enciphered. Only
/// heartbeats are plain at any time.
/// </summary>
public sealed class BufferTransformSessionStrategy(LinkSession session, IBufferTransform? transform)
    : ChannelStrategy.SubStrategy(session)
{
    const int Nothing = 0;

    static readonly TimeSpan longestWaitForStart = TimeSpan.FromSeconds(30);

    // The key of the signal that says the own request is on its way. The session changes its number once it is connected.
    readonly int started = session.InternalHandle;

    // The one handshake event that may come next; none once the handshake is over.
    int expected = LinkEventType.HandshakeReq;
    bool knowsPeerKey;
    bool rxTransformReady;
    volatile bool txTransformReady;

    public IBufferTransform? BufferTransform => transform;

    public void Start()
    {
        if (transform == null)
        {
            Trace.Error("{0} {1} has no cipher for its handshake", Session.Link.Name, Session.InternalHandle);
            Session.OnDisconnect();
            return;
        }
        Send(new HandshakeReq { Data = transform.InitializeHandshake() });
        SignalPool.Acquire(started).Set();
    }

    public override bool Admits(int typeId, bool transformed) => typeId switch
    {
        BuiltinEventType.HeartbeatEvent => true,
        LinkEventType.HandshakeReq or LinkEventType.HandshakeResp or LinkEventType.HandshakeAck => typeId == expected && !transformed,
        _ => expected == Nothing && transformed,
    };

    public override bool Process(Event e)
    {
        switch (e)
        {
            case HandshakeReq request:
                expected = LinkEventType.HandshakeResp;
                Answer(request.Data);
                return true;
            case HandshakeResp response:
                expected = LinkEventType.HandshakeAck;
                Check(response.Data);
                return true;
            case HandshakeAck acknowledgement:
                expected = Nothing;
                Finish(acknowledgement.Result);
                return true;
            default:
                return false;
        }
    }

    public override bool BeforeSend(Buffer buffer, int length)
    {
        if (!txTransformReady) return false;
        transform!.Transform(buffer, length);
        return true;
    }

    public override int AfterReceive(Buffer buffer, int length) =>
        expected == Nothing && rxTransformReady
            ? transform!.InverseTransform(buffer, length)
            : throw new InvalidDataException("an enciphered frame came before the end of the handshake");

    public override void Release()
    {
        SignalPool.Release(started);
        transform?.Dispose();
    }

    void Answer(byte[]? challenge)
    {
        // The peer takes no response before the own request, and a link may receive before it has sent that.
        SignalPool.Acquire(started).Wait(longestWaitForStart);
        SignalPool.Release(started);
        var response = new HandshakeResp();
        try
        {
            if (transform!.Handshake(challenge ?? []) is { } answer) response.Data = answer;
            knowsPeerKey = true;
        }
        catch (Exception error)
        {
            Trace.Error("{0} {1} error handshaking : {2}", Session.Link.Name, Session.InternalHandle, error.Message);
        }
        Send(response);
    }

    void Check(byte[]? response)
    {
        var acknowledgement = new HandshakeAck();
        try
        {
            if (transform!.FinalizeHandshake(response)) acknowledgement.Result = rxTransformReady = true;
        }
        catch (Exception error)
        {
            Trace.Error("{0} {1} error finishing handshake : {2}", Session.Link.Name, Session.InternalHandle, error.Message);
        }
        Send(acknowledgement);
    }

    void Finish(bool acknowledged)
    {
        if (acknowledged && rxTransformReady && knowsPeerKey)
        {
            txTransformReady = true;
            Session.Link.OnOpened(Session);
            return;
        }
        Session.Link.OnOpenFailed(Session, Session);
        Session.CloseWhenSent();
    }

    void Send(Event e)
    {
        e._Transform = false;
        Session.Send(e);
    }
}
