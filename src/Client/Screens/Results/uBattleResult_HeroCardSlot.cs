/*
 * Shows one hero's card with an experience bar and a level-up mark. Init binds the slot to a hero
 * and can be called again for another, while the caller drives the experience texts and the bar
 * through the properties. SetLevelUpEffect adds the mark and the glint, and OnDisabled releases
 * the glint and the listeners.
 */
using Host;
using Qel.Logics;
using QelNotify.Battle;
using static Kit;

/// <summary>A hero after a victory, with the experience that he gained.</summary>
[Template("uis/kor/battle/battleresult_herocardslot")]
public class uBattleResult_HeroCardSlot : QelScenelet, ILook
{
    [Ui] private Transform transItemCard;
    [Ui] private SceneObject levelUp_;
    [Ui] private QelText textExp_, textExpAdd_;
    [Ui] private UIProgressbar progressExp_;

    /// <summary>
    /// Created by the first Init that finds its hero and reused afterwards; null until then, which
    /// is why the other methods check it.
    /// </summary>
    private uItemCard? itemCard_;
    /// <summary>
    /// Kept so that OnDisabled can clear the effect; both calls take it by ref.
    /// </summary>
    private ZORGlint? glintLevelUp_;
    private long heroId_;

    public string TextExp { get => textExp_.text; set => textExp_.text = value; }
    public string TextExpAdd { get => textExpAdd_.text; set => textExpAdd_.text = value; }
    public UIProgressbar ProgressExp => progressExp_;

    Box ILook.Look() => Column(
        Row(Card(out transItemCard, 100)).Center(),
        Gauge(out progressExp_).Height(18).Over(Tag(Label("levelUp")).As(out levelUp_).As(out PopIn _).Hidden(), Alignment.LowerCenter, -4),
        Row(
                Label(out textExp_),
                Label(out textExpAdd_).Sized(Letters.Small).Tint(QelColor.UpDeltaColor)
            )
            .Tight()
            .Center()).Tight().Center().Width(116);

    public static uBattleResult_HeroCardSlot? Create(Transform parent) => UIManager.CreateUIObject<uBattleResult_HeroCardSlot>(parent);

    public void Init(long heroId)
    {
        heroId_ = heroId;
        // For an unknown hero the new id is already stored, but card and listeners stay as they
        // were.
        if (Hero.instance.GetHero(heroId) is not { } hero) return;
        if (itemCard_ == null) itemCard_ = uItemCard.CreateUI(transItemCard, uItemCard.Size.Small)!;
        uItemCardFunc.InitHero(itemCard_, hero, true);
        itemCard_.SetSeal(false);
        levelUp_.SetActive(false);
        // Old listeners go before a new one is added, so repeated calls don't pile them up.
        ListenNoMore();
        // The gauge follows refresh events just in the Maze. The handler reads heroId_ when the
        // event arrives.
        if (Dungeon.instance.BattleDungeonType == Qel.Shared.DungeonType.Maze)
            Listen<MazeGaugeRefresh>(_ => itemCard_.SetHeroGauge(heroId_, true));
    }

    public void SetLevel(int level)
    {
        if (itemCard_ != null) itemCard_.SetHeroLevel(level);
    }

    public void SetLevelUpEffect()
    {
        levelUp_.SetActive(true);
        if (itemCard_ != null) itemCard_.SetEffect(GlintManager.eEffectTag.BattleResultLevelUp, ref glintLevelUp_);
        // The level is read from the hero's current data, so that data must already hold the new
        // level.
        if (Hero.instance.GetHero(heroId_) is { } hero) SetLevel(hero.Level);
    }

    protected override void OnDisabled()
    {
        GlintManager.ClearGlint(ref glintLevelUp_);
        ListenNoMore();
    }
}
