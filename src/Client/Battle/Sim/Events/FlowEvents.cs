namespace BattleSystem.Events;

// The steps of a battle; each takes the game to the state of its name.

public sealed class BattleGameSetUp() : Allocator<BattleGameSetUp>(IDs.BattleGameSetUp)
{
    public bool isRestart;
}

public sealed class BattleGameReady() : Allocator<BattleGameReady>(IDs.BattleGameReady);

public sealed class BattleGameStart() : Allocator<BattleGameStart>(IDs.BattleGameStart);

public sealed class BattleGameRoundMove() : Allocator<BattleGameRoundMove>(IDs.BattleGameRoundMove);

public sealed class BattleGameRoundReady() : Allocator<BattleGameRoundReady>(IDs.BattleGameRoundReady);

public sealed class BattleGameRoundStart() : Allocator<BattleGameRoundStart>(IDs.BattleGameRoundStart);

public sealed class BattleGameGroupStart() : Allocator<BattleGameGroupStart>(IDs.BattleGameGroupStart)
{
    public bool isRevival;

    protected override void OnReset() => isRevival = false;
}

public sealed class BattleGameGroupEnd() : Allocator<BattleGameGroupEnd>(IDs.BattleGameGroupEnd);

public sealed class BattleGameRoundEnd() : Allocator<BattleGameRoundEnd>(IDs.BattleGameRoundEnd);

public sealed class BattleGameNextRoundSetUp() : Allocator<BattleGameNextRoundSetUp>(IDs.BattleGameNextRoundSetUp);

public sealed class BattleGameResult() : Allocator<BattleGameResult>(IDs.BattleGameResult)
{
    public bool win;
    public LoseReason eLoseReason_;
}

public sealed class BattleGameRevival() : Allocator<BattleGameRevival>(IDs.BattleGameRevival);

public sealed class BattleGameStartReady() : Allocator<BattleGameStartReady>(IDs.BattleGameStartReady);

/// <summary>Asks the game, a unit or both for a state by its number.</summary>
public sealed class BattleDoAction() : Allocator<BattleDoAction>(IDs.BattleDoAction)
{
    [Flags]
    public enum Target { None = 0, BattleGame = 1, BattleActor = 2, Common = BattleGame | BattleActor }

    public Target target;
    public int actionId;
}
