/*
 * Applies its transforms in list order to outgoing bodies and in reverse to incoming ones, each
 * getting the length that the one before it returned. For the handshake it joins their blocks in
 * list order, and Slices cuts a received block apart again by each HandshakeBlockLength. Both
 * peers therefore need the same transforms in the same order. Disposing the stack disposes the
 * transforms in it.
 */
namespace Halvex;

/// <summary>Several transforms that work as one. Their blocks of the handshake travel one behind the other.</summary>
public sealed class BufferTransformStack : IBufferTransform
{
    readonly List<IBufferTransform> transforms = [];

    public BufferTransformStack() { }

    /// <summary>
    /// Clones the transforms, so that this stack has handshake state of its own and can be disposed
    /// without touching the given ones. Add, by contrast, takes over the very instance.
    /// </summary>
    public BufferTransformStack(IEnumerable<IBufferTransform> transforms) =>
        this.transforms.AddRange(transforms.Select(transform => transform.Clone()));

    public int HandshakeBlockLength => transforms.Sum(transform => transform.HandshakeBlockLength);

    public BufferTransformStack Add(IBufferTransform transform)
    {
        if (!transforms.Contains(transform)) transforms.Add(transform);
        return this;
    }

    public BufferTransformStack Remove(IBufferTransform transform)
    {
        transforms.Remove(transform);
        return this;
    }

    public IBufferTransform Clone() => new BufferTransformStack(transforms);

    public byte[]? InitializeHandshake()
    {
        byte[]? block = null;
        foreach (var transform in transforms) block = block.Concat(transform.InitializeHandshake());
        return block;
    }

    public byte[]? Handshake(byte[] challenge)
    {
        byte[]? answer = null;
        foreach (var (transform, slice) in Slices(challenge)) answer = answer.Concat(transform.Handshake(slice));
        return answer;
    }

    public bool FinalizeHandshake(byte[]? response) =>
        response != null && Slices(response).All(part => part.Transform.FinalizeHandshake(part.Slice));

    public int Transform(Buffer buffer, int length)
    {
        foreach (var transform in transforms) length = transform.Transform(buffer, length);
        return length;
    }

    public int InverseTransform(Buffer buffer, int length)
    {
        // If the sender applied A and then B, B has to be undone first, as A's output lies inside
        // it.
        for (int i = transforms.Count - 1; i >= 0; i--) length = transforms[i].InverseTransform(buffer, length);
        return length;
    }

    public void Dispose()
    {
        foreach (var transform in transforms) transform.Dispose();
        transforms.Clear();
    }

    IEnumerable<(IBufferTransform Transform, byte[] Slice)> Slices(byte[] block)
    {
        int at = 0;
        // Transforms without a handshake block get no slice, so Handshake and FinalizeHandshake
        // pass them over. With lengths 256, 0 and 128, the first gets bytes 0 to 255 and the third
        // bytes 256 to 383.
        foreach (var transform in transforms.Where(transform => transform.HandshakeBlockLength > 0))
        {
            yield return (transform, block.SubArray(at, transform.HandshakeBlockLength)!);
            at += transform.HandshakeBlockLength;
        }
    }
}
