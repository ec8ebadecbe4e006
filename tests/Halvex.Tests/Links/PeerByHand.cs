using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;

namespace Halvex.Tests;

/// <summary>A client that shares no code with the links: a bare socket, and the format written out once more.</summary>
sealed class PeerByHand : IDisposable
{
    static readonly RSA own = Load(Parties.ClientKey), server = Load(Parties.ServerKey);

    readonly Socket socket = new(SocketType.Stream, ProtocolType.Tcp) { ReceiveTimeout = 10_000, NoDelay = true };
    readonly NetworkStream stream;

    // For each direction the key and then the last block of its chain.
    byte[]? sending, receiving;

    public PeerByHand(Parties parties)
    {
        socket.Connect(IPAddress.Loopback, parties.Server.LocalEndPoint!.Port);
        stream = new(socket, ownsSocket: true);
    }

    public static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    public void ShakeHands()
    {
        sending = RandomNumberGenerator.GetBytes(48);
        Send([.. Bytes("8A 02 17 03 04 80 01"), .. server.Encrypt(sending, RSAEncryptionPadding.Pkcs1)]);
        Expect("8A 02 17 03 04 80 01");
        receiving = own.Decrypt(Read(128), RSAEncryptionPadding.Pkcs1);
        Expect("8A 02 19 03 04 80 01");
        Assert.Equal(sending, own.Decrypt(Read(128), RSAEncryptionPadding.Pkcs1));
        Send([.. Bytes("8A 02 19 03 04 80 01"), .. server.Encrypt(receiving, RSAEncryptionPadding.Pkcs1)]);
        Expect("08 1B 03 04 01");
        Send(Bytes("08 1B 03 04 01"));
    }

    /// <summary>The body behind its header; after a handshake it is enciphered as the next of the chain.</summary>
    public byte[] Frame(byte[] body)
    {
        if (sending != null)
        {
            using var aes = Cipher(sending);
            body = aes.EncryptCbc(body, sending[32..]);
            body[^16..].CopyTo(sending, 32);
        }
        var frame = new List<byte>();
        int header = body.Length * 2 + (sending == null ? 0 : 1);
        for (; header >= 128; header /= 128) frame.Add((byte)(128 + header % 128));
        return [.. frame, (byte)header, .. body];
    }

    /// <summary>The body of the next frame, which has to be an enciphered one of a single block.</summary>
    public byte[] Decipher()
    {
        Expect("21");
        using var aes = Cipher(receiving!);
        byte[] block = Read(16), body = aes.DecryptCbc(block, receiving![32..]);
        block.CopyTo(receiving, 32);
        return body;
    }

    public void Send(byte[] bytes) => socket.Send(bytes);

    public void Expect(string hex) => Assert.Equal(Bytes(hex), Read(Bytes(hex).Length));

    /// <summary>Sends and waits until the server has closed the connection, which closing one's own side makes it do.</summary>
    public void SendLast(byte[] bytes, bool closing)
    {
        try
        {
            Send(bytes);
            if (closing) socket.Shutdown(SocketShutdown.Send);
            byte[] answers = new byte[4096];
            while (socket.Receive(answers) > 0) { }
        }
        catch (SocketException error) when (error.SocketErrorCode != SocketError.TimedOut) { }
    }

    public void Dispose() => stream.Dispose();

    byte[] Read(int count)
    {
        byte[] bytes = new byte[count];
        stream.ReadExactly(bytes);
        return bytes;
    }

    static Aes Cipher(byte[] direction)
    {
        var aes = Aes.Create();
        aes.Key = direction[..32];
        return aes;
    }

    static RSA Load(string key)
    {
        var rsa = RSA.Create();
        rsa.FromXmlString(key);
        return rsa;
    }
}
