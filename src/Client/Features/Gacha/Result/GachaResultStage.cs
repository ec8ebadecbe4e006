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

    private List<int> catalogHeroList_ = [];
    private CardTable? table;
    private GachaConfig.GachaDirecting bestGachaDirecting_ = new();

    public static GachaResultStage? Current =>
        Qel.Scene.SceneManager.instance is { } scenes && scenes.currentScene is { } scene
            ? scene.viewSystem?.currentViewAction?.view as GachaResultStage
            : null;

    public Camera? Camera => camera_;
    public TreasureType Kind { get; private set; }
    public List<uHeroRewards_CardSlot> CardSlots => table == null ? [] : table.Cards;
    public bool IsDirectComplete { get; protected set; }
    public bool IsLoadingHeroModel => Showcase.State == HeroPresenter.ModelState.Loading;

    /// <summary>No card is being presented.</summary>
    public abstract bool IsIdle { get; }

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
        ListenNoMore();
        StopAllTasks();
        PlayOnly(null);
        if (table != null) table.Clear();
        Showcase.Release();
    }

    public void RefreshCatalogHeroList() => catalogHeroList_ = [.. Qel.Logics.Hero.instance.GetCatalogHeroList()];

    /// <summary>The player had no such hero before this summon.</summary>
    public bool IsUnknown(int unit) => !catalogHeroList_.Contains(unit);

    public abstract bool IsNewHero(int unit);
    public abstract void SkipCardFlipAction();

    /// <summary>Whether the best card comes first.</summary>
    protected virtual bool DealsBestFirst => false;

    protected virtual void OnDealt() { }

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
                    table = screen == null ? null : screen.Table;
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
        if (table == null) return;
        table.Clear();
        if (Kind.GivesHeroes())
        {
            var hand = Hand(heroes, static hero => UnitTable.GetData(hero.Unit).Tier);
            foreach (var hero in hand) table.Take().Init(hero, Kind, isAlone: hand.Count == 1);
        }
        else
            foreach (var piece in Hand(pieces, static piece => ItemRules.EquipRowOf(ItemTable.GetData(piece.Id))!.ItemTier))
                table.Take().InitEquip(piece.Serial);

        bestGachaDirecting_ =
            CardSlots.Count == 0
                ? ContentHelper.GetGachaDirectingDefault()
                : CardSlots.MaxBy(static card => (card.Tier, card.Evolve))!.DirectingData;
        IsDirectComplete = false;
        OnDealt();
        PlayCutScene();
    }

    private List<T> Hand<T>(List<T>? rewards, Func<T, int> tier)
    {
        if (rewards?.Count > CardTable.MaxCard) QelDebug.Log($"Not match {typeof(T).Name}'s count. Check the TreasureTable table");
        List<T> hand = [.. (rewards ?? []).Take(CardTable.MaxCard)];
        if (DealsBestFirst && hand.Count > 1 && hand.IndexOf(hand.MaxBy(tier)!) is var best) (hand[0], hand[best]) = (hand[best], hand[0]);
        return hand;
    }

    protected virtual void OnGachaNotify(GachaNotify message)
    {
        switch (message.Notify)
        {
            case Step.CutSceneDirectionEnd: StartTask(Soon(() => PlayOnly(loop))); break;
            case Step.CutSceneLoopEnd: PlayOnly(end); break;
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

    private IEnumerator Spread()
    {
        UIBlocking.On(false);
        try
        {
            yield return null;
            PlayOnly(null);
            QelUISoundPlayer.PlaySound(CardSlots.Count == 1 ? eUISound.Gacha_CardAppearOne : eUISound.Gacha_CardAppearPack, false);
            yield return table!.Spread();
        }
        finally { UIBlocking.Off(); }
        CardSlots.ForEach(static card => card.SetInteractable(true));
        GachaNotify.BroadCast(Step.CardAnimEnd);
    }
}
