namespace Halvex;

/// <summary>Turns message bodies into what travels and back, after an exchange of keys if it needs one.</summary>
public interface IBufferTransform : IDisposable
{
    /// <summary>The bytes that it contributes to each block of the handshake.</summary>
    int HandshakeBlockLength { get; }

    /// <summary>A fresh one with the same settings and no keys.</summary>
    IBufferTransform Clone();

    /// <summary>Makes the block that starts the exchange.</summary>
    byte[]? InitializeHandshake();

    /// <summary>Takes the peer's block and makes the answer that proves it was understood.</summary>
    byte[]? Handshake(byte[] challenge);

    /// <summary>Whether the peer's answer proves that it holds this side's key.</summary>
    bool FinalizeHandshake(byte[]? response);

    /// <summary>Works on the last bytes of the buffer and returns their new length.</summary>
    int Transform(Buffer buffer, int length);

    /// <summary>Works on the first bytes of the buffer and returns their new length.</summary>
    int InverseTransform(Buffer buffer, int length);
}
