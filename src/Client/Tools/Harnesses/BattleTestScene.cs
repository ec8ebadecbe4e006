using System.Collections;
using DesignConfig;
using Host;
using Qel;
using Qel.Logics;
using Qel.Patch;
using Qel.Scene;
using Qel.Shared;

/// <summary>Enters a stage with a made-up party. Nobody logs in, so no server hears of it.</summary>
public class BattleTestScene : Component
{
    private static readonly int[] units = [101, 201, 301, 401, 501];

    [Set] public int dungeonIndex_ = 10101;

    protected override void OnCreated() => SceneManager.instance!.StartScene = eScene.None;

    // An error ends the whole task, is logged and shown.
    protected override void OnStart() => CoroutineSystem.Play(TablePatch());

    private IEnumerator TablePatch()
    {
        StringTable.Init(GlobalDataConfig.Language);
        yield return UISystem.SetupAsync(eScene.login, null);
        yield return NetDevice.GetGatewayService();
        PatchSystem.Setup();
        yield return PatchSystem.CoScriptPatch();
        foreach (var group in (eBundleGroup[])[eBundleGroup.StepOne, eBundleGroup.StepTwo, eBundleGroup.StepThree]) yield return PatchSystem.CoBundlePatch(group);
        SetDummyData();
    }

    private void SetDummyData()
    {
        Qel.Logics.Mastery.instance.ReceiveMasterySkills(new() { Mastery = new() { Slot1 = new() } });
        Dungeon.instance.SetDungeonReady(dungeonIndex_, false);
        SetPartyDummy();
        Qel.Logics.Battle.instance.AddMyInfo();
        ProtocolLobby.EnterBattle(eMainViewType.BattleStageView, ignoreSceneCheck: false);
    }

    private static void SetPartyDummy()
    {
        foreach (int unit in units) Qel.Logics.Hero.instance.AddHero(unit, unit, -1, false);
        Party.instance.SetPartyList([new HeroParty { Heroes = [.. units.Select(static unit => (long)unit)] }]);
        Party.instance.SetContentsPartyIndex([.. Enumerable.Range(0, PartyType.Max).Select(static type => new PartyContentsIndex { PType = (byte)type })]);
    }
}
