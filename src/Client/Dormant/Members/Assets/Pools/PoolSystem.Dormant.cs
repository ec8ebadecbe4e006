/*
 * Pushes an object back after a delay, with a coroutine that polls the real clock.
 */
using System.Collections;
using Host;

namespace Qel;

public partial class PoolSystem
{
    /// <summary>The object comes back after so many real seconds.</summary>
    public void SetWillPush(SceneObject? obj, float lifeTime) => Dispatcher.BattleLoading.Invoke(CoSetWillPush(obj, lifeTime));

    private IEnumerator CoSetWillPush(SceneObject? obj, float lifeTime)
    {
        if (obj == null) yield break;
        for (float end = Clock.RealTime + lifeTime; Clock.RealTime < end;) yield return null;
        // During the wait the object may have been destroyed or pushed already, so both are
        // checked again.
        if (obj != null && usingStorage.ContainsKey(obj)) Push(obj);
    }
}
