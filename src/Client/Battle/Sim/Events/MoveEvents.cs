using System.Numerics;

namespace BattleSystem.Events;

// Where units are told to go.

public sealed class BattleGameDirectionMove() : Allocator<BattleGameDirectionMove>(IDs.BattleGameDirectionMove)
{
    public Vector3 targetPos;
    public long userID;
    public float angle;
    public bool isRequest;
    public bool isAction;
    public bool isSend;

    protected override void OnReset() => (targetPos, userID, isRequest, isAction, isSend) = (default, 0, false, false, false);
}

public sealed class BattleActorRoundMove() : Allocator<BattleActorRoundMove>(IDs.BattleActorRoundMove)
{
    public RoundMoveData.Status moveType;
    public readonly List<Actions.Actor.MoveInfo> moveInfos = [];

    protected override void OnReset() => moveInfos.Clear();
}

public sealed class BattleActorBattleMove() : Allocator<BattleActorBattleMove>(IDs.BattleActorBattleMove)
{
    public int targetGuid;
    public Vector3 pos;
    public bool isFocus;
}

public sealed class BattleActorBattleMoveSync() : Allocator<BattleActorBattleMoveSync>(IDs.BattleActorBattleMoveSync)
{
    public Vector3 pos;
    public float angle;
}

public sealed class BattleActorFormationMove() : Allocator<BattleActorFormationMove>(IDs.BattleActorFormationMove)
{
    public int invasionHeroGuid;
    public int centerHeroGuid;
}

public sealed class BattleActorTouchMove() : Allocator<BattleActorTouchMove>(IDs.BattleActorTouchMove)
{
    public Vector3 position;
    public bool isRequest;
    public bool isAction;

    protected override void OnReset() => isRequest = isAction = false;
}

public sealed class BattleActorMoveSync() : Allocator<BattleActorMoveSync>(IDs.BattleActorMoveSync)
{
    public Vector3 pos;
    public bool isRequest;
    public bool isAction;
}

public sealed class BattleActorEventMove() : Allocator<BattleActorEventMove>(IDs.BattleActorEventMove)
{
    public Vector3 pos;
    public float angle;
}
