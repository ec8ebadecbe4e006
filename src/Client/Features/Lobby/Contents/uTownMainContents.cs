using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>The town's three great buttons: out to the adventure, to the challenges and to the contests.</summary>
[Template("uis/kor/lobby/lobby_main_contents")]
public partial class uTownMainContents : Component
{
    [Ui] private Transform buttonFxPos1_;
    [Ui] private Transform buttonFxPos2_;
    [Ui] private Transform buttonFxPos3_;
    [Set] private Canvas AdventureHotTimeCanvas_ = null!;
    [Set] private QelText world_ = null!, stage_ = null!;

    private ZORGlint? button1Effect_, button2Effect_, button3Effect_, hotTimeEffect_;

    public void ShowEffects(int sortingOrder)
    {
        (world_.text, stage_.text) = TownWays.NextStage();
        Show(ref button1Effect_, GlintManager.eEffectTag.Lobby_Button_1, buttonFxPos1_, sortingOrder + 7);
        Show(ref button2Effect_, GlintManager.eEffectTag.Lobby_Button_2, buttonFxPos2_, sortingOrder + 7);
        Show(ref button3Effect_, GlintManager.eEffectTag.Lobby_Button_3, buttonFxPos3_, sortingOrder + 7);
        CheckHotTime(sortingOrder);
    }

    private static void Show(ref ZORGlint? effect, GlintManager.eEffectTag tag, Transform at, int order)
    {
        if (effect == null) GlintManager.GetGlintOnSortingOrder(true, tag, order, at, out effect, true);
        else effect.Glint.ChanageSortingOrder("UI", order);
    }

    public void CheckHotTime(int sortingOrder)
    {
        bool on = Event.instance.GetEventChecker(EventData.HotTimeEvent);
        if (hotTimeEffect_ == null)
            GlintManager.GetGlintOnSortingOrder(
                false,
                GlintManager.eEffectTag.HotTimeLobbyBtn,
                sortingOrder + 8,
                buttonFxPos1_,
                out hotTimeEffect_,
                true
            );
        if (hotTimeEffect_ != null && on) hotTimeEffect_.Glint.Active();
        else ZORGlint.SafeDeActive(hotTimeEffect_, false);
        AdventureHotTimeCanvas_.SortingOrder = sortingOrder + 9;
        AdventureHotTimeCanvas_.SceneObject.SetActive(on);
    }

    public static bool CheckParty() => TownWays.HasFullParties();

    /// <summary>Goes to the stage that the button names, whatever was played last.</summary>
    public void OnAdventure()
    {
        if (!CheckParty()) return;
        Dungeon.instance.LastSelectedNormalDungeonIndex = Dungeon.instance.RecommendNormalDungeonIndex;
        ContentHelper.OnAdventure();
    }

    public void OnLobbyChallenge()
    {
        if (CheckParty()) ContentHelper.OnLobbyChallenge();
    }

    public void OnLobbyCompetition()
    {
        if (CheckParty()) ContentHelper.OnLobbyCompetition();
    }

    protected override void OnDestroyed()
    {
        GlintManager.ClearGlint(ref button1Effect_);
        GlintManager.ClearGlint(ref button2Effect_);
        GlintManager.ClearGlint(ref button3Effect_);
        GlintManager.ClearGlint(ref hotTimeEffect_);
    }
}
