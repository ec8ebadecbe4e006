namespace Halvex;

/// <summary>Gives each session a transform of its own, made from a template, and exchanges its keys first.</summary>
public sealed class BufferTransformStrategy : ChannelStrategy
{
    public IBufferTransform? BufferTransform { get; set; }

    /// <summary>The cipher between two sides of which each has its own key pair and the other's public key.</summary>
    public static BufferTransformStrategy WithKeys(string ownKey, string peerKey)
    {
        var settings = new BlockCipher.SettingsBuilder
        {
            BlockSize = 128, KeySize = 256, RsaKeySize = KeyFile.Bits, MyPrivateKey = ownKey, PeerPublicKey = peerKey,
        };
        return new() { BufferTransform = new BufferTransformStack().Add(new BlockCipher(settings.Build())) };
    }

    public override void Setup()
    {
        Link!.EventFactory.Register<HandshakeReq>();
        Link.EventFactory.Register<HandshakeResp>();
        Link.EventFactory.Register<HandshakeAck>();
    }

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
