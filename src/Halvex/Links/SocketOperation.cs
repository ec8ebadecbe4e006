/*
 * Turns socket calls with completion callbacks into awaitable ones by serving as both the event
 * arguments and the source of the ValueTask. Receive or Send resets the completion and starts the
 * call; OnCompleted then settles it, and the awaiting code fetches the count or the exception. One
 * instance carries one operation at a time, and each result may be awaited once.
 */
using System.Net.Sockets;
using System.Threading.Tasks.Sources;

namespace Halvex;

/// <summary>One reusable receive or send over several pieces of memory that can be awaited without allocating.</summary>
sealed class SocketOperation() : SocketAsyncEventArgs(true), IValueTaskSource<int>
{
    ManualResetValueTaskSourceCore<int> completion;

    public ValueTask<int> Receive(Socket socket, List<ArraySegment<byte>> room)
    {
        completion.Reset();
        BufferList = room;
        // False means that the call finished at once and OnCompleted won't run, so the outcome is
        // read from the arguments.
        return socket.ReceiveAsync(this) ? new(this, completion.Version) : Finished;
    }

    public ValueTask<int> Send(Socket socket, List<ArraySegment<byte>> pieces)
    {
        completion.Reset();
        BufferList = pieces;
        return socket.SendAsync(this) ? new(this, completion.Version) : Finished;
    }

    ValueTask<int> Finished =>
        SocketError == SocketError.Success ? new(BytesTransferred) : ValueTask.FromException<int>(Failure);

    SocketException Failure => new((int)SocketError);

    protected override void OnCompleted(SocketAsyncEventArgs e)
    {
        // This may run the awaiting code right here, which may already start the next operation on
        // this object.
        if (SocketError == SocketError.Success) completion.SetResult(BytesTransferred);
        else completion.SetException(Failure);
    }

    int IValueTaskSource<int>.GetResult(short token) => completion.GetResult(token);

    ValueTaskSourceStatus IValueTaskSource<int>.GetStatus(short token) => completion.GetStatus(token);

    void IValueTaskSource<int>.OnCompleted(
        Action<object?> continuation, object? state, short token, ValueTaskSourceOnCompletedFlags flags) =>
        completion.OnCompleted(continuation, state, token, flags);
}
