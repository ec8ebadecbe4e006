/*
 * Lets a member choose how many steps of gold and oil to give to the guild, and sends the gift.
 * Init hands each DonationObject a Step and the number of steps left; whenever a count is set, the
 * object calls back so that the coins of both are summed. A request is checked against the choice,
 * the player's stock and the limits before it is sent. Init runs again after a donation, after a
 * reset and when the donated amounts change, and puts both counts back to 0.
 */
using Host;
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using static Kit;
using User = Qel.Logics.User;

/// <summary>Gold and lantern oil for the guild, in steps, against guild coins.</summary>
[Template("uis/kor/lobby/guild_donation_popup"), Window(eUIType.lobby_GuildPopup_Donation)]
public partial class uGuildPopup_donation : GuildPopup, ILook
{
    private const int donationGoldTipFormatIndex_ = 4271, donationItemTipFormatIndex_ = 4272, rewardCoinTipFormatIndex_ = 4273;
    private const int donationCountText_ = 4268;
    private const int LacksBoth = 1100003, LacksGold = 1100004, LacksItems = 1100005;
    private const int TooMuchGold = 4804, TooManyItems = 4805, TooManyCoins = 4803, Overflows = 1300308, ResetTitle = 4277;
    private const int ResetQuestion = 4279, NothingGiven = 60130000, NothingChosen = 60192403, AllGiven = 60192404;

    /// <summary>What the pantry holds when the guild has reached its goal.</summary>
    private static readonly string[] stores = ["bread", "jar", "potion", "bread", "gift", "jar", "bread", "potion", "jar", "chest"];

    [Ui] private DonationObject goldObject_, itemObject_;
    [Ui] private QelText rewardCoin_;
    [Ui] private Image rewardIcon_, resetIcon_;
    [Ui] private QelText resetPrice_;
    [Ui] private SceneObject shelf_;
    [Ui] private List<Image> pantry_;

    /// <summary>What the mission counts, and its goal.</summary>
    [Ui] private QelText stock_;

    Box ILook.Look() => Popup(PopupSize.Medium, Title("title"), OnClose,
        Row([
                .. Several(out pantry_, stores.Length, static (out store, i) => Picture(out store, stores[i], 42)),
                Heading(out stock_).Right().Width(104),
            ])
            .Center()
            .Pad(12, 8)
            .On("well")
            .As(out shelf_),
        Row(Widget(out goldObject_).Grow(), Widget(out itemObject_).Grow()),
        Row(Label("total"), Picture(out rewardIcon_), Heading(out rewardCoin_)).Center(),
        Buttons(
            Button(OnInitDonation, ResetTitle).WithPrice(out resetPrice_, out resetIcon_).Neutral(),
            Button(OnRequestGuildDonation).Main()
        )).WithPopupScene(GuildHall.Crown);

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Listening lasts only while the popup is shown; OnHideUI ends it.
        Listen<UserInforefresh>(OnUserInfoRefresh);
        Init();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public void OnRequestGuildDonation()
    {
        // The amounts are copied once, so Send gives what was checked here, even if a refresh has
        // put the counts back to 0 while the question was open.
        var (gold, items, user) = (goldObject_.Amount, itemObject_.Amount, User.instance);
        if (gold + items == 0)
        {
            // With no steps left on either side the player is told that all is given; otherwise he
            // has only not chosen yet.
            Dialog.Note(goldObject_.DonationMax + itemObject_.DonationMax == 0 ? AllGiven : NothingChosen);
            return;
        }
        // Only the first obstacle found is told. The player's stock comes before the limits, with
        // its own text when both things are lacking, and then gold, items and coins are checked in
        // turn. 0 means that nothing stands in the way.
        int obstacle = !goldObject_.IsSatisfy
            ? itemObject_.IsSatisfy
                ? LacksGold
                : LacksBoth
            : !itemObject_.IsSatisfy
                ? LacksItems
                : user.CheckResourceMax(eResrouceType.GuildDonateGold, gold)
                    ? TooMuchGold
                    : user.CheckResourceMax(eResrouceType.GuildDonateItem, items)
                        ? TooManyItems
                        : user.CheckResourceMax(eResrouceType.GuildCoin, GuildRules.CoinsForGold(gold) + GuildRules.CoinsForItems(items))
                            ? TooManyCoins
                            : 0;
        if (obstacle > 0) Dialog.Note(obstacle);
        if (obstacle > 0 || Guild.instance.MyGuildRecord is not { } guild) return;
        // The sums are made as long, so large stocks cannot wrap round. Exactly reaching a maximum
        // is sent at once; going beyond either one asks first, and the donation is still sent if
        // the player agrees.
        if ((long)guild.GuildItem + items <= GuildConst.GuildDonationMax && (long)guild.GuildGold + gold <= GuildConst.GuildGoldMax)
            Send();
        else
            Dialog.Ask(Overflows, Send);

        void Send()
        {
            // The turn is taken only here, so declining the question does not use it up.
            if (Guild.TakeTurn()) Guild.instance.RequestGuildDonation(gold, items, Init);
        }
    }

    public void OnInitDonation()
    {
        // With nothing given there is nothing to reset, so no price is asked.
        if (User.instance is { GuildDonateGold: 0, GuildDonateItem: 0 }) Dialog.Note(NothingGiven);
        else Dialog.AskPrice(ResetQuestion, eResrouceType.Dia, GuildConst.GuildDonateInitialize, OnInitDonationConfirm, ResetTitle);
    }

    private void OnInitDonationConfirm() => Guild.instance.RequestGuildDonationInit(Init);

    private void Init()
    {
        // Without a guild record the limits of level 1 are shown.
        var level = GuildLevelTable.GetData(Guild.instance.MyGuildRecord?.Level ?? 1);
        int gold = GuildConst.GuildDonateGoldBase, items = GuildConst.GuildDonateItemBase;
        Icon.ShowItem(ItemCode.GuildCoin, rewardIcon_);
        resetIcon_.Sprite = ResourceIcons.Of(eResrouceType.Dia);
        resetPrice_.text = Utill.GetNumericString(GuildConst.GuildDonateInitialize);
        FillPantry();
        // The amount given is turned into whole steps by integer division. If a step were 1000 and
        // 3500 had been given, 3 steps would be used, and a maximum of 5 would leave 2.
        goldObject_.Init(new(ItemCode.Gold, donationGoldTipFormatIndex_, gold, GuildRules.CoinsForGold(gold), SetRewardCoin),
            level.DonateGoldCountMax - User.instance.GuildDonateGold / gold);
        itemObject_.Init(new(ItemCode.GuildDonateItem, donationItemTipFormatIndex_, items, GuildRules.CoinsForItems(items), SetRewardCoin),
            level.DonateItemCountMax - User.instance.GuildDonateItem / items);
    }

    /// <summary>Fills the pantry as far as the guild's mission is done, while that is to fill it.</summary>
    private void FillPantry()
    {
        var guild = Guild.instance.MyGuildRecord;
        var mission = GuildMissionTable.table_.FindData(guild?.MissionId ?? 0);
        // A missing mission compares as unequal, so the shelf is hidden and the method ends before
        // the mission is read.
        shelf_.SetActive(mission?.eGMContents == GMContents.GuildDonate);
        if (!shelf_.ActiveSelf) return;
        int goal = mission!.NeedCount_Milestone.Max();
        stock_.text = $"{guild!.MissionCount} / {goal}";
        float full = (float)guild.MissionCount / Math.Max(1, goal);
        // Each store stands for an equal share and opens once its middle is reached. With ten
        // stores and 34 of 100 done, those at 0.05, 0.15 and 0.25 are open, and the one at 0.35 is
        // still closed.
        foreach (var (i, store) in pantry_.Index()) store.ShowClosed((i + 0.5f) / stores.Length > full);
    }

    /// <summary>
    /// During Init this runs first when only the gold side is renewed; the oil side's own Init
    /// follows and corrects the sum.
    /// </summary>
    private void SetRewardCoin() => rewardCoin_.text = Utill.GetNumericString(goldObject_.Coins + itemObject_.Coins);

    private void OnUserInfoRefresh(UserInforefresh message)
    {
        // Other resources are ignored, because Init would throw away the choice that the player is
        // making.
        if (message.type is eResrouceType.GuildDonateGold or eResrouceType.GuildDonateItem) Init();
    }

    /// <summary>What one step takes and earns.</summary>
    public readonly record struct Step(int Item, int Tip, int Amount, int Coins, Action Changed);

    /// <summary>The choice for one of the two things.</summary>
    public class DonationObject : QelUIScenelet, ILook
    {
        [Ui] private QelText donationTip_, rewardCoinTip_, donationValue_, donationLimited_;
        [Ui] private Image donationTipIcon_, donationIcon_, rewardIcon_;
        private Step step;

        public int DonationCount { get; private set; }
        public int DonationMax { get; private set; }
        /// <summary>
        /// Derived from the count, so the amount and the coins cannot drift apart from it.
        /// </summary>
        public int Amount => DonationCount * step.Amount;
        public int Coins => DonationCount * step.Coins;
        /// <summary>
        /// The count is not limited by what the player owns; a shortage only colours the number and
        /// is refused on sending. An amount of 0 is satisfied even with an empty stock.
        /// </summary>
        public bool IsSatisfy => ItemRow.Owned(step.Item) >= Amount;

        Box ILook.Look() =>
            Column(
                    Picture(out donationTipIcon_, size: 84),
                    Value(out donationTip_),
                    Row(Picture(out rewardIcon_, size: 24), Note(out rewardCoinTip_)).Tight().Center(),
                    Row(
                            IconButton("minus", MinusCount),
                            Row(Picture(out donationIcon_, size: 24), Value(out donationValue_)).Tight().Center().On("pill").Pad(8, 10),
                            IconButton("plus", PlusCount),
                            IconButton("up", MaxCount)
                        )
                        .Tight(),
                    Label(out donationLimited_)
                )
                .On("slip")
                .Pad(14, 10)
                .Center()
                .InLightTheme();

        /// <param name="stepsLeft">Today.</param>
        public void Init(Step one, int stepsLeft)
        {
            (step, DonationMax) = (one, Math.Max(0, stepsLeft));
            donationTip_.SetSystemString(one.Tip, Utill.GetNumericString(one.Amount));
            rewardCoinTip_.SetSystemString(rewardCoinTipFormatIndex_, Utill.GetNumericString(one.Coins));
            QelIcon.ShowItem(one.Item, donationTipIcon_, donationIcon_);
            QelIcon.ShowItem(ItemCode.GuildCoin, rewardIcon_);
            // This comes after the step and the maximum are set, as it reads both.
            SetDonationCount(0);
        }

        public void PlusCount() => SetDonationCount(DonationCount + 1);
        public void MinusCount() => SetDonationCount(DonationCount - 1);
        public void MaxCount() => SetDonationCount(DonationMax);

        private void SetDonationCount(int count)
        {
            // Minus at 0 and plus at the maximum change nothing. Math.Clamp throws if the maximum
            // is below 0, which is why Init never lets it be negative.
            DonationCount = Math.Clamp(count, 0, DonationMax);
            donationValue_.text = Utill.GetNumericString(Amount);
            donationValue_.Color = IsSatisfy ? Color.White : QelColor.notEnoughTextColor;
            donationLimited_.text = $"{donationCountText_.zorSystemString()} {GuildWords.OutOf(DonationCount, DonationMax)}";
            // The callback comes with the step, so Init must have run before a count is set.
            step.Changed();
        }
    }
}
