/*
 * Shows a heal or a gold find as cards and reports back when it closes. OnOpenUI takes the Param
 * and, for a heal, the healed party from Maze.instance; OnShowUI builds the cards by the kind of
 * event. OnClose is the common end: it writes the healed party back, closes the window, calls
 * closeCallBack and returns the Param to its pool.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Battle;
using static Kit;
using Maze = Qel.Logics.Maze;

/// <summary>What a spot of the maze holds after its battle: a rest that heals the party, or gold.</summary>
[Template("uis/kor/battle/historic_sites_event_result"), Window(eUIType.battle_MazeEventPopup)]
public partial class uMazeEventPopup : UIBase, ILook
{
    private const int goldFormatIndex_ = 3653, HealedText = 50_016_001;

    public class Param : QelDataPool<Param>
    {
        public EventType eventType;
        public int eventValue = -1;
        public Action? closeCallBack;

        /// <summary>
        /// Clears a pooled Param, so that the next user doesn't inherit an old callback.
        /// </summary>
        protected override void OnReset() => (eventType, eventValue, closeCallBack) = (EventType.None, -1, null);
    }

    [Ui] private Transform layout_;
    [Ui] private QelText desc_;
    [Ui] private Image maze_;
    [Ui] private SceneObject besideGold_;

    private readonly List<uItemCard> cards = [];
    private Param? param_;

    /// <summary>Taken before the cards play their heal, since they write it into the logic as well.</summary>
    private List<MazeHero>? healed;

    public uMazeEventPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        MazeFinds.Look(out maze_, OnClose,
            new Box("finder").Width(270),
            new Box("gold").Width(210).As(out besideGold_),
            Column(
                    Cards(out layout_, 150).Grow(),
                    Row(Paragraph(out desc_).Sized(Letters.Large).Tint(Theme.Cream).Center()).On("glass").Pad(14, 8)
                )
                .Center()
                .Grow());

    public override IEnumerator OnOpenUI(object? param)
    {
        param_ = param as Param;
        healed = param_?.eventType == EventType.Hp ? Maze.instance.GetEndHeroList() : null;
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // A window shown again would otherwise keep the cards of the time before.
        cards.ForEach(static card => Destroy(card.SceneObject));
        cards.Clear();
        desc_.text = "";
        bool isGold = param_?.eventType == EventType.Gold;
        besideGold_.SetActive(isGold);
        maze_.ShowFinder(isGold ? "coins" : null);
        // Closes at once when a repeated battle is retried, yet through OnClose, so the heal and
        // the callback still take place.
        if (Flag.IsOn(eFlag.continuousBattle) && Flag.IsOn(eFlag.battle_retry)) OnClose();
        else if (param_?.eventType == EventType.Hp) SetHPEvent(param_.eventValue);
        else if (param_?.eventType == EventType.Gold) SetGoldEvent(param_.eventValue);
    }

    /// <summary>
    /// Covers a window destroyed without OnClose; after OnClose param_ is null and nothing is
    /// pushed twice.
    /// </summary>
    public override void OnDestroyUI() => ReleaseParam();

    public void OnClose()
    {
        // Overwrites what the cards wrote while they played, and is nulled so that it is written
        // back once.
        if (healed is not null)
        {
            (Maze.instance.HeroList, healed) = (healed, null);
            MazeGaugeRefresh.TempInstance.BroadCast();
        }
        UIManager.CloseUI(this);
        // Called before ReleaseParam, since a Param given back to the pool may be reset or reused.
        param_?.closeCallBack?.Invoke();
        ReleaseParam();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    private void SetHPEvent(int percent)
    {
        desc_.text = string.Format(HealedText.zorSystemString(), percent);
        // Empty places in the party have no positive id and are left out.
        foreach (long id in Party.instance.GetPartyHeroes(DungeonType.Maze).Where(static id => id > 0).Reverse())
        {
            var card = AddCard(uItemCard.Size.Medium);
            uItemCardFunc.InitHero(card, id, true);
            // A fallen hero is shown but gets no heal.
            if (Maze.instance.IsDieHero(id)) continue;
            // 30 percent becomes 0.3.
            card.SetHeroAddValue(percent * 0.01f);
            card.SetEffect(GlintManager.eEffectTag.HerocardslotHpBurf);
        }
    }

    private void SetGoldEvent(int gold)
    {
        desc_.text = string.Format(goldFormatIndex_.zorSystemString(), Utill.GetNumericString(gold));
        uItemCardFunc.InitItem(AddCard(uItemCard.Size.Small), ItemCode.Gold, gold);
    }

    private uItemCard AddCard(uItemCard.Size size)
    {
        cards.Add(uItemCard.CreateUI(layout_, size)!);
        return cards[^1];
    }

    private void ReleaseParam()
    {
        param_?.PushSelf();
        param_ = null;
    }
}
