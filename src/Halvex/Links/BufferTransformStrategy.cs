namespace Halvex;

/// <summary>Gives each session a transform of its own, made from a template, and exchanges its keys first.</summary>
public sealed class BufferTransformStrategy : ChannelStrategy
{
    static BufferTransformStrategy()
    {
        EventFactory.Global.Register<HandshakeReq>();
        EventFactory.Global.Register<HandshakeResp>();
        EventFactory.Global.Register<HandshakeAck>();
    }

    public IBufferTransform? BufferTransform { get; set; }

    public override void BeforeSessionSetup(LinkSession session) =>
        session.ChannelStrategy = new BufferTransformSessionStrategy(session, BufferTransform?.Clone());

    public override void InitiateHandshake(LinkSession session) =>
        (session.ChannelStrategy as BufferTransformSessionStrategy)?.Start();

    public override void Release()
    {
        BufferTransform?.Dispose();
        BufferTransform = null;
    }
}
