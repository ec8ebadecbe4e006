/*
 * Decides how fast a battle runs and what its speed button shows. InitBattleSpeed combines the
 * kind of dungeon with the player's stored choice, sets SpeedSystem and the time scale from them,
 * and then lets an open battle screen set up its button. SetBattleSpeed applies a speed and stores
 * it only on request.
 */
using BattleSystem;
using Qel.Shared;

namespace Qel.Helpers;

public static partial class BattleHelper
{
    /// <summary>What the button for fast battles shows.</summary>
    public enum SpeedState { Hide, Enable, Disable }

    public const float SpeedNormal = 1;
    public const string PrefSpeedSave = "FastSpeed";

    private const int FastSpeedKey = 3166;

    static BattleHelper() => Host.World.OnReset(static () => SpeedSystem = SpeedState.Hide);

    public static SpeedState SpeedSystem { get; private set; }
    public static float SpeedFast => (float)Global.Value(FastSpeedKey, SpeedNormal);

    public static bool IsBattleSpeedFast() => QelPlayerPrefs.GetInt(PrefSpeedSave, 0) != 0;
    public static float GetBattleSpeed() => IsBattleSpeedFast() ? SpeedFast : SpeedNormal;

    /// <summary>Contents that don't offer fast battles leave the player's choice as it is.</summary>
    public static void InitBattleSpeed()
    {
        // While the battle's pause scale is on nothing is touched, since a new global scale would
        // take its place.
        if (BattleGame.Instance != null && BattleGame.Instance.BattleInfo.BattlePauseScale) return;
        bool offered =
            Logics.Dungeon.instance.BattleDungeonType
            is DungeonType.Normal
                or DungeonType.Weekly
                or DungeonType.Hero
                or DungeonType.PVP
                or DungeonType.Maze
                or DungeonType.BreakInTime
                or DungeonType.Subjugation
                or DungeonType.GrandArena
                or DungeonType.Friendly
                or DungeonType.Infinity;
        bool fast = offered && IsBattleSpeedFast();
        SpeedSystem = !offered ? SpeedState.Hide : fast ? SpeedState.Enable : SpeedState.Disable;
        // Not saved, because fast is also false where fast battles aren't offered; saving would
        // turn a stored 1 into 0.
        SetBattleSpeed(fast, isSave: false);
        var screen = UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI);
        if (screen != null) screen.InitSpeedButton();
    }

    public static void SetBattleSpeed(bool isFast, bool isSave)
    {
        if (isSave) QelPlayerPrefs.SetInt(PrefSpeedSave, isFast ? 1 : 0);
        // The choice above is stored even when there is no QelTime to apply it to.
        var time = QelTime.instance;
        if (time != null) time.SetGlobalTimeScale(isFast ? SpeedFast : SpeedNormal);
    }
}
