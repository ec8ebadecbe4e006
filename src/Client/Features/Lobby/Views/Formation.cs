using System.Collections;
using DesignConfig;
using Host;
using Qel.Flags.Logic;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using Rendering;

namespace Qel.View.Action;

/// <summary>The player arranges his parties, for the battle that is prepared or for his order of knights. They are saved before he goes
/// on.</summary>
public class Formation : LobbyView
{
    /// <summary>Which parties are arranged, and where the player goes afterwards.</summary>
    public record FormationInfo(FormationInfo.PartyKind partyKind, eMainViewType prevViewType)
    {
        public enum PartyKind { Default, GuildWar_Defence, GuildWar_Attack }
    }

    private const int MembersArePlaced = 1; // the state of a guild war

    private eUIType opened;

    /// <summary>What the present or last visit was for.</summary>
    public static FormationInfo? formationInfo_ { get; private set; }

    static Formation() => World.OnReset(static () => formationInfo_ = null);

    public Formation(ViewSystem viewSystem) : base(viewSystem, eMainViewType.FormationView, eUIType.lobby_BattleEntry_Formation)
    {
        renderType = ZoneType.CombatLobby;
        HasBackground = true;
        Bar = uUserBaseInfo.Usual;
    }

    public static DungeonType DungeonType => Dungeon.instance.BattleDungeonType;
    public static int DungeonIndex => Dungeon.instance.BattleDungeonIndex;

    public override bool IsBuilt => UIManager.IsBuilt(Editor);

    private static eUIType Editor => DungeonType == DungeonType.GrandArena && Arena.instance.CurrentMode == Arena.Mode.Ready
        ? eUIType.lobby_BattleEntry_Formation_Arena : eUIType.lobby_BattleEntry_Formation;

    public override IEnumerator OnEnter(object? data)
    {
        formationInfo_ = data as FormationInfo;
        yield return QelLogic.CoRequestLogicDatas(eDataType.BattleArray | eDataType.Mastery);
        Logics.GuildWar.instance.isNotSaveParty_ = false;
        opened = Editor;
        yield return OpenAndWait<uBattleEntry_Formation>(opened, data, static editor =>
        {
            if (DungeonType is DungeonType.WorldRaid or DungeonType.GrandArena) editor.Init(DungeonType);
        });
    }

    public override IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow("EnterSetHero");
        if (DungeonType == DungeonType.GuildWar) BGMClipPlayer.Play(AudioConfig.Config.GuildwarField_BGM.soundName_);
        else PlayLobbyMusic();
        yield break;
    }

    public override IEnumerator OnExitReady() => SaveParties(static done =>
    {
        var battle = DungeonType;
        CoroutineSystem.Play(Party.instance.SaveParties(battle, () => AfterSaving(battle, done)));
    });

    /// <summary>Who waits for others in a room tells them with which party he fights.</summary>
    private static void AfterSaving(DungeonType battle, System.Action done)
    {
        switch (battle)
        {
            case DungeonType.Raid or DungeonType.Guild_Raid:
                int party = Party.instance.GetPartyIndex(battle);
                Party.instance.RequestPartySelectSave(party, battle, () =>
                {
                    if (battle == DungeonType.Raid) Logics.Raid.instance.ReqMemberChangeInfo((byte)party);
                    else Logics.GuildRaid.instance.ReqMemberChangeInfo((byte)party);
                    done();
                });
                break;
            case DungeonType.GrandArena:
                Arena.instance.MyArenaTeam.PostSaveParty();
                done();
                break;
            default:
                done();
                break;
        }
    }

    public override void OnExit()
    {
        // From a hero's details the player comes back to his last look at the decks.
        bool comesBack = viewSystem.reserved is eMainViewType.HeroInfoView or eMainViewType.MasteryView or eMainViewType.SpiritInfoView;
        if (opened == eUIType.lobby_BattleEntry_Formation_Arena && !comesBack) Arena.instance.CurrentMode = Arena.Mode.Normal;
        UIManager.CloseUI(eUIType.common_CommonPopup);
        UIManager.CloseUI(opened);
    }

    /// <summary>Back to where the visit began.</summary>
    public static void ChangePreviousView()
    {
        if (SceneManager.instance == null) return;
        var war = Logics.GuildWar.instance;
        // The editor has left by itself because the war went on.
        if (DungeonType == DungeonType.GuildWar && war.isNotSaveParty_) war.isNotSaveParty_ = false;
        else DoChangeView();
    }

    private static void DoChangeView() => SceneManager.instance!.ChangeView(DungeonType switch
    {
        DungeonType.Normal when DungeonIndex == 0 => eMainViewType.KnightView,
        DungeonType.GuildWar when (formationInfo_ ??= WarVisit()).prevViewType == eMainViewType.GuildWarFieldView =>
            eMainViewType.GuildWarFieldView,
        _ => eMainViewType.BattleEntryView,
    });

    /// <summary>What a visit without a purpose was for follows from how far the war is.</summary>
    private static FormationInfo WarVisit() =>
        Logics.GuildWar.WarState == MembersArePlaced
            ? new(FormationInfo.PartyKind.GuildWar_Defence, eMainViewType.GuildWarFieldView)
            : new(
                FormationInfo.PartyKind.GuildWar_Attack,
                Logics.GuildWar.MatchEnemyInfo is null ? eMainViewType.GuildWarFieldView : eMainViewType.BattleEntryView
            );
}
