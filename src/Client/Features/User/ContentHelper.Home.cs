using System.Collections;
using Qel.Scene;
using Qel.Shared;
using Qel.View.Action;
using PartyKind = Qel.View.Action.Formation.FormationInfo.PartyKind;

namespace Qel.Helpers;

/// <summary>Back to the town, and to the arrangement of the heroes.</summary>
public static partial class ContentHelper
{
    private const int WarBattle = 3; // the state of a guild war in which there are attacks
    private const float ViewChangeTime = 30;

    public static bool OnHome()
    {
        switch (CurrentView)
        {
            case eMainViewType.TownView:
                Lobby.OnCloseOpenedUIs();
                return Refuse(true, 3040);
            case eMainViewType.FormationView when !Logics.Party.instance.CheckAnyPartyEmpty():
                return Refuse(true, Texts.EveryPartyNeedsHero);
            default:
                Logics.Dungeon.instance.InitDungeonType();
                return Enter(eMainViewType.TownView);
        }
    }

    public static bool OnPartyFormation()
    {
        if (Logics.Dungeon.instance.BattleDungeonType != DungeonType.GuildWar) ChangeView(eMainViewType.FormationView);
        else if (Logics.GuildWar.WarState == WarBattle)
            ChangeView(eMainViewType.FormationView, new Formation.FormationInfo(PartyKind.GuildWar_Attack, eMainViewType.BattleEntryView));
        return true;
    }

    /// <summary>While the season's ranks are worked out there are no further battles: the player is taken to the town and hears
    /// why.</summary>
    public static bool CheckPvPCalcTime()
    {
        if (Logics.Dungeon.instance.BattleDungeonType != DungeonType.Competition || !Logics.CompetitionPvP.instance.IsPvPSeasonCalcTime())
            return true;
        CoroutineSystem.Play(CoViewChange(eMainViewType.TownView, new Town.TownProperty(Town.EnterReason.PvpCompetitionCalcTime)));
        return false;
    }

    public static bool IsChangingView => Scenes.currentScene != null && Scenes.currentScene.viewSystem is { transaction: true };

    /// <summary>Changes the view as soon as the change that is going on is over.</summary>
    public static IEnumerator CoViewChange(eMainViewType viewType, object? data)
    {
        UIBlocking.On(false);
        try { yield return Steps.WaitFor("The end of a change of view", ViewChangeTime, static () => !IsChangingView); }
        finally { UIBlocking.Off(); }
        ChangeView(viewType, data);
    }
}
