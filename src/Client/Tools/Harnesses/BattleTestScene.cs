/*
 * Takes the game from start-up straight into a battle. OnStart plays a single coroutine that loads
 * the strings, asks for the gateway service, patches the scripts and fetches the asset bundles,
 * each step waiting for the one before. SetDummyData comes last, because it reads a table and
 * fills the shared logic objects with a stage, heroes and a party before entering the battle.
 */
using System.Collections;
using DesignConfig;
using Host;
using Qel;
using Qel.Logics;
using Qel.Patch;
using Qel.Scene;
using Qel.Shared;
using BundlePatch = Qel.View.Action.BundlePatch;

/// <summary>Enters a stage with a made-up party. Nobody logs in, so no server hears of it.</summary>
public class BattleTestScene : QelSingleton<BattleTestScene>
{
    /// <summary>
    /// Each number serves as both arguments that AddHero takes first, which lets SetPartyDummy put
    /// the same numbers into the party.
    /// </summary>
    private static readonly int[] units = [101, 201, 301, 401, 501];

    [Set] public int dungeonIndex_ = 10101;

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneManager.instance!.StartScene = eScene.None;
    }

    // An error ends the whole task, is logged and shown.
    protected override void OnStart() => CoroutineSystem.Play(TablePatch());

    private IEnumerator TablePatch()
    {
        StringTable.Init(GlobalDataConfig.Language);
        yield return NetDevice.GetGatewayService();
        PatchSystem.Setup();
        yield return PatchSystem.CoScriptPatch();
        yield return FetchPacks();
        SetDummyData();
    }

    /// <summary>All of them, and without asking.</summary>
    private IEnumerator FetchPacks()
    {
        // Has to listen before the patch steps run: it answers the question about the download at
        // once by calling onFinish, so that nobody needs to press a button.
        Listen<QelNotify.Login.StaticBundlePatch_Start>(static question => question.onFinish?.Invoke());
        var setting = PatchSystem.Instance!.setting;
        if (setting.useBundleType == Setting.UseBundleType.ToastBundle) yield return PatchSystem.CoBundlePatch(eBundleGroup.StepZero);
        yield return BundlePatch.CoCheckPopup();
        yield return PatchSystem.CoBundlePatch(eBundleGroup.StepOne);
        yield return PatchSystem.CoBundlePatch(eBundleGroup.StepTwo);
        yield return BundlePatch.CoLoadResidents();
        // Switched off after the residents are loaded and before the last group is fetched. The
        // setting belongs to the shared PatchSystem, so it stays off afterwards.
        setting.IsDynamicBundlePatch = false;
        yield return PatchSystem.CoBundlePatch(eBundleGroup.StepThree);
    }

    private void SetDummyData()
    {
        Qel.Logics.Mastery.instance.ReceiveMasterySkills(new() { Mastery = new() { Slot1 = new() } });
        Dungeon.instance.SetDungeonReady(dungeonIndex_, false);
        SetPartyDummy();
        // A tutorial would wait for the server.
        foreach (var row in TutorialAdminTable.table_.Values) Tutorial.instance.SetStep(row.eTutorialType, int.MaxValue);
        Qel.Logics.Battle.instance.AddMyInfo();
        ProtocolLobby.EnterBattle(eMainViewType.BattleStageView, ignoreSceneCheck: false);
    }

    private static void SetPartyDummy()
    {
        // The heroes are added before the party that refers to them is set.
        foreach (int unit in units) Qel.Logics.Hero.instance.AddHero(unit, unit, -1, false);
        Party.instance.SetPartyList([new HeroParty { Heroes = [.. units.Select(static unit => (long)unit)] }]);
        // Gives every party type from 0 to PartyType.Max - 1 an entry, with only its type filled
        // in.
        Party.instance.SetContentsPartyIndex([
            .. Enumerable.Range(0, PartyType.Max).Select(static type => new PartyContentsIndex { PType = (byte)type }),
        ]);
    }
}
