/*
 * Starts the camera work of an ultimate skill by handing the whole set of values on to the
 * camera's Actor.
 */
using System.Numerics;
using Host;

public partial class DungeonCameraManager
{
    public void UltimateSkillCameraWork(
        Transform target,
        Vector3 offset,
        float playTime,
        float followSpeed,
        float zoomValue,
        float followSpeedDelay,
        float lastFollowSpeed,
        bool returnInBattle
    )
    {
        // IsFree is asked under this method's own name. If it refuses, the request is dropped: it
        // isn't queued, and the caller isn't told.
        if (IsFree(nameof(UltimateSkillCameraWork)))
            Actor.Sequence_UltimateSkillCameraWork(
                target,
                offset,
                playTime,
                followSpeed,
                zoomValue,
                followSpeedDelay,
                lastFollowSpeed,
                returnInBattle
            );
    }
}
