using System.Collections;

namespace Qel;

public static partial class Util
{
    /// <summary>Waits in seconds of the game's clock, or of a unit's own as long as that lives. The frame in which it starts
    /// counts.</summary>
    public static IEnumerator WaitForSeconds(float waitTime, ZORBattleObject? battleObject = null)
    {
        while (waitTime > 0)
        {
            waitTime -= battleObject != null ? battleObject.DeltaTime : QelTime.DeltaTime;
            yield return null;
        }
    }

    /// <summary>How far a task has come, for whoever started it.</summary>
    public partial class CoroutineProgress
    {
        private static readonly Queue<CoroutineProgress> queue = new();

        public int resultCode;
        public bool isComplete;
        public bool isFail;

        public static CoroutineProgress Pop()
        {
            if (!queue.TryDequeue(out var progress)) return new();
            progress.Reset();
            return progress;
        }

        public static void Push(CoroutineProgress progress) => queue.Enqueue(progress);

        public void Reset()
        {
            resultCode = 0;
            isComplete = false;
            isFail = false;
        }
    }
}
