/*
 * Keeps used progress objects in a queue for reuse: Pop hands one out or makes a new one, its
 * holder sets the results, and DestroySelf or Push gives it back.
 */
namespace Qel;

public static partial class Util
{
    /// <summary>How far a task has come, for whoever started it.</summary>
    public class CoroutineProgress
    {
        private static readonly Queue<CoroutineProgress> queue = new();

        public int resultCode;
        public bool isComplete;
        public bool isFail;

        public static CoroutineProgress Pop()
        {
            if (!queue.TryDequeue(out var progress)) return new();
            // The reset happens on the way out, so an object in the queue still holds its old
            // results.
            progress.Reset();
            return progress;
        }

        /// <summary>
        /// The holder must let go of the object here, since the next Pop may give it to someone
        /// else.
        /// </summary>
        public static void Push(CoroutineProgress progress) => queue.Enqueue(progress);

        public void DestroySelf() => Push(this);

        public void Reset()
        {
            resultCode = 0;
            isComplete = false;
            isFail = false;
        }
    }
}
