/*
 * Takes a duel from loading to the first look at the field. Set-up loads both parties, places them
 * and asks for Ready. Ready waits until loading is over and a short pause has passed, then starts
 * the music and the battle. Start introduces both sides and sends the camera to the round's
 * trigger, whose arrival leads to RoundMove. LookAtRound and Introduce are static and keep no
 * state, so other steps can use them.
 */
using System.Collections;
using Qel;
using Qel.Logics;

namespace BattleSystem.Actions.Game;

// A duel until both parties stand on the field.

public class PVPBattleSetUp : DungeonBattleSetUp
{
    protected override IEnumerator CoSetup()
    {
        BattlePreloader.InitPreload();
        yield return LoadLevel();
        BattleScreens.StartCamera();
        yield return null;
        BattleScreens.ShowInGameUI(true);
        // Both managers load side by side, and a single wait covers the two.
        Load(BattlePVPHeroManager.instance!.StartUpAsync);
        Load(static done => BattleHeroManager.instance!.StartUpAsync(done, isRestart: false));
        yield return WaitForUnits();
        yield return StartManagers();
        int heroes = BattleHeroManager.instance!.SpawnHeroesToStartPosition(),
            opponents = BattlePVPHeroManager.instance.SpawnHeroesToStartPosition();
        // Needs the exact numbers the managers returned, unlike the contest, which accepts more.
        yield return Game.WaitFor("Both parties", () => Info.GetHeroSpwanCount() == heroes && Info.GetEnemySpwanCount() == opponents);
        BattleScreens.ReadyCutscenes();
        yield return FillHud();
        BattleScreens.AllowPause(false);
        Game.Sequence_BattleGameReady();
    }
}

public class PVPBattleReady : BattleReady
{
    private const float SettleTime = 0.1f;

    private float accumTime;

    protected virtual bool IsLoaded => Dispatcher.BattleLoading.IsEmpty;

    public override bool OnTransaction(int id, bool force) => id == IDs.BattleStart;

    public override bool OnEnter(object? data)
    {
        // Reset on each entry, so a second visit waits the full time again.
        accumTime = 0;
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        // The time is added only once loading is over, because the left side is tested first. With
        // frames of 0.04 seconds the sum goes 0.04, 0.08, 0.12, and the third frame begins the
        // battle. Begin has to lead out of this step, since the sum stays above the limit.
        if (!IsLoaded || (accumTime += QelTime.DeltaTime) <= SettleTime) return;
        PlayMusic();
        Begin();
    }

    protected virtual void Begin() => Game.Sequence_BattleGameStart();
}

public class PVPBattleStart : BattleStart
{
    public override bool OnTransaction(int id, bool force) => id == IDs.RoundMove;

    public override bool OnEnter(object? data)
    {
        PackEffects();
        if (BattleScreens.Versus is var versus && versus != null && OccupyPvP.instance.GetSelectedPlayer() is { } opponent)
        {
            Introduce(versus, opponent.Id, opponent.NickName);
            ShowRepeatPanel(versus);
        }
        LookAtRound(Info.roundIdx, Game.Sequence_BattleGameRoundMove);
        return true;
    }

    internal static void LookAtRound(int trigger, Action arrived)
    {
        // Without a camera the callback runs at once, otherwise the battle would stop here. With
        // one, the round's trigger must exist.
        if (DungeonCameraManager.instance == null) arrived();
        else DungeonCameraManager.instance.TeleportZoomOutLerpZoomIn(Level.GetRoundTrigger(trigger)!.Transform.Position, arrived);
    }

    internal static void Introduce(uPVPBattleVersus versus, long opponentId, string opponentName)
    {
        versus.AddPlayer(User.MyId, User.instance.Profile.Nickname, ally: true);
        versus.AddPlayer(opponentId, opponentName, ally: false);
        // Lists only the living, with their present HP, after both players have been added.
        BattleHeroManager.instance!.ForeachAliveObject(hero => versus.AddHero(true, hero.HeroId, hero.HP, hero.MaxHP));
        BattlePVPHeroManager.instance!.ForeachAliveObject(hero => versus.AddHero(false, hero.HeroId, hero.HP, hero.MaxHP));
    }
}
