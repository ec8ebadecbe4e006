/*
 * Shows a ranking under two tabs with a list of goals beside it. Fill gives both lists their slot
 * callbacks before any size is set, and turns the first tab on last, as OnTab is what sizes the
 * ranking. Slots are recycled, so each Show method writes everything its row displays.
 */
using Host;
using static Kit;

/// <summary>How to write a popup with tabs over recycling lists, of which one is seen.</summary>
[Template("examples/lists")]
public class ListExample : Component, ILook, ISample
{
    private static readonly string[] names = ["Galaxy", "Amberfinch", "Mossquill", "Thornwing", "Rainsong", "Brightwater", "Juniper"];

    [Ui] private List<Toggle> tabs;
    [Ui] private InfiniteScroll<RankSlot> ranks;
    [Ui] private InfiniteScroll<GoalSlot> goals;
    [Ui] private SceneObject nobody;
    [Ui] private Countdown season;

    Box ILook.Look() => Popup(PopupSize.Full, Title("title"), OnClose,
        Row(
            TabbedList(Tabs(out tabs, OnTab, ["all", "friends"]), ListOf(out ranks).OrEmpty(out nobody, "nobody")),
            Column(Row(Heading("goals"), Space(), TimeLeft(out season)).Height(44), ListOf(out goals)).Tight()));

    void ISample.Fill()
    {
        ranks.Setup(static (index, slot) => slot.Show(index + 1));
        goals.Setup(static (index, slot) => slot.Show(index + 1));
        goals.SetScrollSize(8, false);
        season.Until(Qel.Helpers.TimeHelper.GetUtcNow().AddHours(5.5));
        tabs[0].IsOn = true;
    }

    private void OnTab(int index)
    {
        // The second tab empties the ranking by setting its size to 0, and the notice appears in
        // its place.
        ranks.SetScrollSize(index == 0 ? 100 : 0, false);
        nobody.SetActive(index != 0);
    }

    private void OnClose() => Destroy(SceneObject);

    public class RankSlot : Component, ILook
    {
        [Ui] private QelText rank, nickname, level, score;
        [Ui] private Transform portrait;
        private uItemCard? card;

        Box ILook.Look() => RankingRow(out rank, out portrait, out nickname, out level, out score);

        public void Show(int place)
        {
            // Made on the first Show and reused afterwards, so scrolling doesn't pile up cards
            // under the portrait.
            if (card == null) card = uItemCard.CreateUI(portrait, uItemCard.Size.Small);
            // Hero ids stay within 1 to 12: place 11 shows hero 12, and place 12 starts again at
            // 1. The level and score below stay positive over the 100 rows, ending at 10 and 1300.
            uItemCardFunc.InitHero(card!, heroId: 1 + place % 12, false);
            (rank.text, level.text, score.text) = ($"{place}", $"Lv.{60 - place / 2}", Utill.GetNumericString(3000 - 17 * place));
            nickname.text = names[place % names.Length].AsPlain();
        }
    }

    public class GoalSlot : Component, ILook
    {
        [Ui] private QelText progress;
        [Ui] private ItemRow rewards;
        [Ui] private Button receive;

        Box ILook.Look() => RewardRow(Column(Label("wins"), Note(out progress)).Tight(), out rewards, Button(OnReceive).As(out receive));

        /// <summary>
        /// Progress stops at 12 wins: steps 1 and 2 read 5 / 5 and 10 / 10 and can be received,
        /// step 3 reads 12 / 15 and can't. The limit of 3 on the button has to match these figures.
        /// </summary>
        public void Show(int step)
        {
            (progress.text, receive.Interactable) = ($"{Math.Min(12, 5 * step)} / {5 * step}", step < 3);
            rewards.ShowRewards((9999, 500 * step), (9965, step));
        }

        private void OnReceive() => receive.Interactable = false;
    }
}
