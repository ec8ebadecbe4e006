/*
 * Lists groups of heroes, each with a reward for having had all its members. Init waits for the
 * hero catalog, then for the relationship data, and only then does Refresh sort the rows and fill
 * the scroll. A claim runs from the slot's OnClick through a request to Claimed, which broadcasts
 * RefreshRalationShipScroll; the enabled page hears it and calls Refresh again.
 */
using Host;
using Qel;
using Qel.Shared;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using HeroLogic = Qel.Logics.Hero;

/// <summary>Heroes who belong together, and the gift for having had them all. What can be claimed comes first.</summary>
[Template("uis/kor/lobby/illustratedbook_relationsbook")]
public class uIllustratedBook_Relations : uIllustratedBook_BaseUI, ILook
{
    [Ui] private InfiniteScroll<uIllustratedBook_Relations_Slot> relationScroll_;

    private List<RelationShipTable> list_ = [];

    Box ILook.Look() => ListOf(out relationScroll_);

    /// <summary>
    /// Without a repository the result is null, and the comparison with true turns that into false:
    /// nothing counts as received.
    /// </summary>
    public static bool IsReceived(RelationShipTable row) =>
        Qel.Logics.Relationship.instance.Repository?.RelationshipRewards.Exists(reward => reward.Unit == row.Index) == true;

    /// <summary>
    /// Decides both the order of the list and whether the claim button can be pressed, so the two
    /// agree. Each member must be in the hero catalog.
    /// </summary>
    public static bool CheckConnectionBookRewardSlot(RelationShipTable row) =>
        !IsReceived(row) && LearningBooks.MembersOf(row).All(HeroLogic.instance.ExistCatalogHero);

    /// <summary>
    /// Listening ends when the page is disabled, so a hidden page misses broadcasts; Init builds
    /// the list anew on the next visit.
    /// </summary>
    protected override void OnEnabled() => Listen<RefreshRalationShipScroll>(_ => Refresh());

    protected override void OnDisabled() => ListenNoMore();

    /// <summary>
    /// The menu is left alone, since the book hides it for this page. The order of the requests
    /// matters: sorting needs the catalog for the members and the relationship data for what was
    /// received.
    /// </summary>
    public override void Init(BookMenu menu, int tapNumber, int scrollPos) =>
        WithHeroCatalog(() => Qel.Logics.Relationship.RequestRelationship(Refresh));

    private void Refresh()
    {
        // Two requests may have passed since Init, and the page may be gone by now.
        if (this == null) return;
        // False sorts before true, hence the negation: rows that can be claimed come first, and
        // each half is ordered by Index. A claimed row thus moves down among the others.
        list_ = [.. RelationShipTable.table_.Values.OrderBy(static row => (!CheckConnectionBookRewardSlot(row), row.Index))];
        // Starts at the top again, also after a claim.
        Fill(relationScroll_, list_.Count, OnCallback_ScrollItemSetup);
    }

    private void OnCallback_ScrollItemSetup(int index, uIllustratedBook_Relations_Slot slot)
    {
        if (index < list_.Count) slot.Init(list_[index]);
    }
}

[Template("uis/kor/lobby/relationsbookslot")]
public class uIllustratedBook_Relations_Slot : Component, ILook
{
    /// <summary>
    /// Look makes this many cards and names for each slot; Init hides those a row does not need.
    /// </summary>
    private const int maxheroCount = 5;

    [Ui] private QelText name_;
    [Ui] private uItemCard[] heroMediumList_;
    [Ui] private QelText[] heroNames_;
    [Ui] private ItemRow rewardSlot_;
    [Ui] private SceneObject completeImg_;
    [Ui] private Button claim_;
    [Ui] private uNotification notification_;

    private RelationShipTable table_ = null!;

    Box ILook.Look()
    {
        // Cards and names are made in equal number, because they are paired by index here and
        // again in Init.
        var cards = Several(out heroMediumList_, maxheroCount, static (out card, _) => Widget(out card).Size(96));
        var names = Several(out heroNames_, maxheroCount, static (out name, _) => Label(out name).Sized(17f).Center());
        return Strip(
                Heading(out name_).Width(240),
                IconButton("book", OnStory),
                Row([.. cards.Select((card, i) => Column(card, names[i]).Flush().Center().Width(104))]).Left().Grow(),
                Rewards(out rewardSlot_).Width(80),
                Row(
                        Picture("check", 52).As(out completeImg_),
                        Button(OnClick, "HeroInfo.claim").Main().As(out claim_).WithDot(out notification_)
                    )
                    .Center()
                    .Width(150)
            )
            .Height(136);
    }

    public void Init(RelationShipTable row)
    {
        table_ = row;
        name_.SetLevelString(row.RelationName);
        var members = LearningBooks.MembersOf(row);
        foreach (var (index, card) in heroMediumList_.Index())
        {
            // With three members, the cards at 3 and 4 are hidden and the names there emptied, so
            // nothing remains from the row this slot showed before.
            card.SceneObject.SetActive(index < members.Count);
            heroNames_[index].text = index < members.Count ? UnitTable.GetData(members[index]).Name.zorLevelString() : "";
            if (index >= members.Count) continue;
            uItemCardFunc.InitHero(card, members[index], applyMaxStar: false);
            card.SetPortraitColor(HeroLogic.instance.ExistCatalogHero(members[index]) ? QelColor.White : QelColor.Gray);
            // Assigned anew on each fill, because it captures the members of this row. The index
            // is a fresh variable in each pass, so each card keeps its own.
            card.onClick_ = () => Tell(uTooltipPopup.eTooltipContentsType.UnitStoryInfo, members[index]);
        }
        rewardSlot_.ShowRewards((row.RewardItem01, row.RewardItemNum01));
        completeImg_.SetActive(uIllustratedBook_Relations.IsReceived(row));
        // Follows the mark set just above: either the mark or the button is shown, never both.
        claim_.SceneObject.SetActive(!completeImg_.ActiveSelf);
        claim_.Interactable = uIllustratedBook_Relations.CheckConnectionBookRewardSlot(row);
        notification_.SetCheckData(eNotificationType.Book_ConnectionRewardSlot, row.Index);
    }

    private static void Tell(uTooltipPopup.eTooltipContentsType story, int index) =>
        uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(story, index), false);

    public void OnStory() => Tell(uTooltipPopup.eTooltipContentsType.RelationStoryInfo, table_.Index);

    public void OnClick()
    {
        // When CheckResourceMax returns true, only a message appears. No request is sent, so the
        // reward stays unclaimed.
        if (Qel.Logics.User.instance.CheckResourceMax(table_.RewardItem01, table_.RewardItemNum01, out _, 1))
            Toast(Texts.CannotCarryMore, ItemTable.GetData(table_.RewardItem01).ItemName.zorLevelString());
        else
            ClientCoroutine.Start(
                ProtocolLobby.RequestRelationshipRewardAdd,
                table_.Index,
                LearningBooks.MembersOf(table_),
                (Action)Claimed
            );

        // Uses nothing of the slot, which the scroll may have given another row before the answer
        // comes.
        static void Claimed()
        {
            Qel.Logics.Notification.BroadNotificationUpdate(eNotificationType.Book_ConnectionReward);
            Qel.Logics.Notification.BroadNotificationUpdate(eNotificationType.Book_ConnectionRewardSlot);
            // Sent last, after both kinds of dots were told; the page answers it by sorting and
            // filling its list anew.
            RefreshRalationShipScroll.TempInstance.BroadCast();
        }
    }
}
