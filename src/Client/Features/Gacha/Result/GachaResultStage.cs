/*
 * Takes a summon from its answer to cards lying on the table. OnTreasureResp opens the rewards
 * screen to get a CardTable, then Deal fills the cards and starts the cut-scene. From there
 * GachaNotify messages drive the order: wait loop, burst, and CutSceneEnd, which starts Spread;
 * CardAnimEnd then tells that the cards lie. Derived classes take part through OnDealt, LayCards,
 * DealsBestFirst and OnGachaNotify. Init and Release frame the life of listeners, tasks and table.
 */
using System.Collections;
using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using Step = QelNotify.GachaNotify.eNotify;

/// <summary>The scene of a summon's result, up to where the cards lie on the table. How they are revealed is up to who derives
/// it.</summary>
public abstract partial class GachaResultStage : QelScenelet, Qel.View.IView
{
    [Set] public Camera? camera_;

    /// <summary>
    /// A copy of the catalogue as it was at the last refresh, so that IsUnknown can tell new heroes
    /// from those already there.
    /// </summary>
    private List<int> catalogHeroList_ = [];
    private GachaConfig.GachaDirecting bestGachaDirecting_ = new();

    public static GachaResultStage? Current =>
        Qel.Scene.SceneManager.instance is { } scenes && scenes.currentScene is { } scene
            ? scene.viewSystem?.currentViewAction?.view as GachaResultStage
            : null;

    public Camera? Camera => camera_;
    public TreasureType Kind { get; private set; }
    public List<uHeroRewards_CardSlot> CardSlots => Table == null ? [] : Table.Cards;
    public bool IsDirectComplete { get; protected set; }
    public bool IsLoadingHeroModel => Showcase.State == HeroPresenter.ModelState.Loading;

    /// <summary>Whether no card is being presented.</summary>
    public abstract bool IsIdle { get; }

    protected CardTable? Table { get; private set; }
    protected HeroPresenter Showcase => GetComponent<HeroPresenter>()!;

    /// <summary>The answer has come before this scene did, and waits in its message.</summary>
    public void Init()
    {
        RefreshCatalogHeroList();
        Listen<Drawing_TreasureResp>(OnTreasureResp);
        Listen<GachaNotify>(OnGachaNotify);
        OnTreasureResp(Drawing_TreasureResp.TempInstance);
    }

    public void Release()
    {
        // Listeners and tasks end first, so that no message or step starts a part again after
        // PlayOnly(null) has put the cut-scene away.
        ListenNoMore();
        StopAllTasks();
        PlayOnly(null);
        if (Table != null) Table.Clear();
        Showcase.Release();
    }

    public void RefreshCatalogHeroList() => catalogHeroList_ = [.. Qel.Logics.Hero.instance.GetCatalogHeroList()];

    /// <summary>The player had no such hero before this summon.</summary>
    public bool IsUnknown(int unit) => !catalogHeroList_.Contains(unit);

    public abstract bool IsNewHero(int unit);
    public abstract void SkipCardFlipAction();

    /// <summary>May turn the whole table a little.</summary>
    public virtual void OnDrag(PointerEvent e) { }

    /// <summary>Whether the best card comes first.</summary>
    protected virtual bool DealsBestFirst => false;

    protected virtual void OnDealt() { }

    /// <summary>
    /// Receive is the first step: it sets Kind and Table, both of which Deal needs, and passes the
    /// answer on for PostProcess to deal. Offered heroes go before bought ones; equipment comes
    /// from the bought answer alone.
    /// </summary>
    private void OnTreasureResp(Drawing_TreasureResp message)
    {
        var (index, bought, offered) = (message.TableIndex, message.Resp, message.UnlimitResp);
        if (message.Notify == Drawing_TreasureResp.eNotify.PostProcess)
            Deal(offered?.HeroLists ?? bought?.Rewards?.HeroRewards, bought?.Rewards?.EquipItems);
        else if (message.Notify == Drawing_TreasureResp.eNotify.Receive)
        {
            Kind = TreasureTable.GetData(index).eTreasureType.BaseKind();
            UIManager.OpenUI<uHeroRewards>(
                eUIType.lobby_GachaHeroModelInfo,
                screen =>
                {
                    Table = screen == null ? null : screen.Table;
                    if (offered is not null)
                        Drawing_TreasureResp.OnPostProcess(index, offered);
                    else
                        Drawing_TreasureResp.OnPostProcess(index, bought);
                }
            );
        }
    }

    private void Deal(List<UnitReward>? heroes, List<EquipItem>? pieces)
    {
        if (Table == null) return;
        Table.Clear();
        if (Kind.GivesHeroes())
        {
            var hand = Hand(heroes, nameof(UnitReward), static hero => UnitTable.GetData(hero.Unit).Tier);
            foreach (var hero in hand) Table.Take().Init(hero, Kind, isAlone: hand.Count == 1);
        }
        else
        {
            var hand = Hand(pieces, "EquipItemReward", static piece => ItemRules.EquipRowOf(ItemTable.GetData(piece.Id))!.ItemTier);
            foreach (var piece in hand) Table.Take().InitEquip(piece.Serial);
        }

        // Without cards there is no best one to colour the cut-scene, so the player goes back to
        // town.
        if (CardSlots.Count == 0)
        {
            QelDebug.LogError("There is not Best Gacha Directing data.");
            Qel.Scene.SceneManager.LeaveToTown();
            return;
        }
        // Tuples compare tier first and evolve second, so (5, 1) beats (4, 6). PlayCutScene reads
        // the result for its colour and must come later.
        bestGachaDirecting_ = CardSlots.MaxBy(static card => (card.Tier, card.Evolve))!.DirectingData;
        IsDirectComplete = false;
        OnDealt();
        PlayCutScene();
    }

    private List<T> Hand<T>(List<T>? rewards, string kind, Func<T, int> tier)
    {
        if (rewards?.Count > CardTable.MaxCard) QelDebug.Log($"Not match {kind}'s count. Check the TreasureTable table");
        List<T> hand = [.. (rewards ?? []).Take(CardTable.MaxCard)];
        // A swap, not a sort: tiers 3, 5, 4 become 5, 3, 4. The "is var best" part matches in any
        // case and just names the position.
        if (DealsBestFirst && hand.Count > 1 && hand.IndexOf(hand.MaxBy(tier)!) is var best) (hand[0], hand[best]) = (hand[best], hand[0]);
        return hand;
    }

    protected virtual void OnGachaNotify(GachaNotify message)
    {
        switch (message.Notify)
        {
            // InNextFrame checks again that the first part still plays, so a skip in the meantime
            // isn't undone by the loop.
            case Step.CutSceneDirectionEnd: StartTask(InNextFrame(() => PlayOnly(loop))); break;
            case Step.CutSceneLoopEnd: PlayOnly(end); break;
            // Skipping joins the normal path by sending CutSceneEnd; the condition makes it do
            // nothing once no part plays.
            case Step.CutSceneSkip when playing != null:
                QelUISoundPlayer.StopSound(CutSceneSound);
                GachaNotify.BroadCast(Step.CutSceneEnd);
                break;
            case Step.CutSceneEnd: StartTask(Spread()); break;
            case Step.ShowHero:
                ShowCards(false);
                summoner_.SetActive(false);
                if (DrawnHero.Of(message.HeroId) is { } hero) Showcase.Show(hero.Skin);
                break;
            case Step.HideHero: Showcase.Hide(); break;
        }
    }

    protected virtual IEnumerator LayCards() => Table!.Spread();

    private IEnumerator Spread()
    {
        UIBlocking.On(false);
        try
        {
            // CutSceneEnd may come from the timeline itself, so a frame passes before
            // PlayOnly(null) cuts it.
            yield return null;
            PlayOnly(null);
            QelUISoundPlayer.PlaySound(CardSlots.Count == 1 ? eUISound.Gacha_CardAppearOne : eUISound.Gacha_CardAppearPack, false);
            yield return LayCards();
        }
        finally { UIBlocking.Off(); }
        // Cards become touchable after they are laid, not on their way; CardAnimEnd follows, so
        // its listeners find them ready.
        CardSlots.ForEach(static card => card.SetInteractable(true));
        GachaNotify.BroadCast(Step.CardAnimEnd);
    }
}
