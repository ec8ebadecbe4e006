/*
 * Shows one castle of either guild with the members posted there, and lets the player inspect a
 * member or attack an enemy. The panel's Init writes the castle's facts, sizes the panel by the
 * number of members and passes castle and side to the list. The list sorts the members and fills a
 * slot for each through Fill. A slot keeps the member's id, side and busy state, which its click
 * handlers use later.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>A castle, and who holds it.</summary>
public class uGuildwar_EntryPanel : QelUIScenelet, ILook
{
    private const int PostsText = 11357;
    /// <summary>
    /// The height is 160 plus 112 for each member, counted as at least FewLines and cut at
    /// MostHeight: none or one gives 272, two give 384, three would need 496 and get 424.
    /// </summary>
    private const float MostHeight = 424, HeadHeight = 160, LineHeight = 112, FewLines = 1;

    [Ui] private QelText castleName_, desc_, entryCount_, destroyPoint_;
    [Ui] private uGuildWar_EntryMemberList list_;

    Box ILook.Look() =>
        Column(
                Title(out castleName_).Left(),
                Note(out desc_),
                Row(Picture("helmet", 24), Label(out entryCount_), Space(), Note("fall"), Value(out destroyPoint_).Tint(Theme.Gold))
                    .Tight(),
                Widget(out list_).Grow()
            )
            .Tight()
            .On("window")
            .Pad(17, 16)
            .InLightTheme()
            .Height(MostHeight)
            .As(out PopIn _)
            .As(out Image _);

    public void Init(CastleType castle, bool isAlly)
    {
        SceneObject.SetActive(true);
        (castleName_.text, desc_.text) = (GuildWar.CastleName((byte)castle), GuildWar.CastleDesc((byte)castle));
        entryCount_.text = ResultTexts.Format(PostsText, WarRules.Posts(castle).Count);
        destroyPoint_.text = WarTexts.Points(WarRules.DestroyScore(castle));
        // The panel hides no more of the field than it has lines for.
        float height = MathF.Min(MostHeight, HeadHeight + LineHeight * MathF.Max(FewLines, GuildWar.MembersAt(isAlly, castle).Count));
        // Minimum and preferred height are set alike so that the layout doesn't squeeze the panel
        // below the height it asks for; a LayoutElement that is already there is reused.
        var wish = SceneObject.GetOrAddComponent<LayoutElement>();
        (wish.MinHeight, wish.PreferredHeight) = (height, height);
        list_.Init(castle, isAlly);
    }
}

public class uGuildWar_EntryMemberList : WarList<uGuildwar_EntrySlot, GuildWar.MemberInfo>
{
    private bool isAlly_;

    protected override string Place => "meadow_ramparts";

    public void Init(CastleType castle, bool isAlly)
    {
        // Must be set before Show, since Fill reads it for each slot.
        isAlly_ = isAlly;
        // Ascending by the enum's value; OrderBy is stable, so members of equal rank keep their
        // order from MembersAt.
        Show(GuildWar.MembersAt(isAlly, castle).OrderBy(static member => member.militaryType));
    }

    protected override void Fill(uGuildwar_EntrySlot slot, GuildWar.MemberInfo row, int index) => slot.Init(isAlly_, row);
}

[Template("uis/kor/lobby/guildwar_entryslot")]
public class uGuildwar_EntrySlot : QelUIScenelet, ILook
{
    [Ui] private List<SceneObject> icons_;
    [Ui] private Transform portrait, insigniaIconGrid_;
    [Ui] private QelText level_, name_, battlePower_;
    [Ui] private SceneObject detailBtn, battleBtn, detailIndicator, onBattleCover_, ground_;
    private readonly List<uGuildWar_InsigniaIcon> insigniaIcons = [];
    private uHeroIcon? icon_;
    /// <summary>
    /// disactive_ is the answer of IsOnBattleUser at the last Init, so a change in the member's
    /// state shows only after another Init.
    /// </summary>
    private bool isAlly_, disactive_;
    private long userID;

    Box ILook.Look() =>
        Strip(
                WarLooks.RankMarks(out icons_, (int)MilitaryType.Count),
                Layers(
                        Card(out portrait, 76),
                        new Box("hint").Size(76).Over(Picture("search", 24).As(out detailIndicator), Alignment.LowerRight)
                    )
                    .Hug(),
                Column(
                        Row(Note(out level_), Value(out name_).Grow()).Tight(),
                        Note(out battlePower_),
                        Row(Row().Flush().Hug().As(out insigniaIconGrid_)).Height(34)
                    )
                    .Flush()
                    .Left()
                    .Grow(),
                IconButton("search", OnClickDetail).As(out detailBtn),
                Button(OnClickBattle).Danger().As(out battleBtn)
            )
            .Height(104)
            .As(out ground_)
            .Over(Tag(Label("busy")).As(out onBattleCover_), Alignment.UpperRight);

    public void Init(bool isAlly, GuildWar.MemberInfo member)
    {
        (isAlly_, userID, disactive_) = (isAlly, member.uid, GuildWar.IsOnBattleUser(member.uid));
        WarLooks.ShowFace(ref icon_, portrait, member.image).SetOnClick(OnClickDetail);
        (level_.text, name_.text) = (DuelTexts.Level(member.level), member.name.AsPlain());
        battlePower_.text = $"{WarTexts.PowerText.zorSystemString()} {Utill.GetNumericString(member.battlePower)}";
        // An ally gets the detail button and an enemy the battle button; an enemy's details are
        // still reached by clicking the face, which the indicator marks.
        detailBtn.SetActive(isAlly);
        battleBtn.SetActive(!isAlly);
        detailIndicator.SetActive(!isAlly);
        icons_.ShowRank(member.militaryType);
        // Who rules the castle is worth most.
        Looks.Panel(ground_, member.militaryType == MilitaryType.King ? "tile-gold" : "card");
        uGuildWar_InsigniaIcon.ShowRow(insigniaIcons, insigniaIconGrid_, member);
        // The busy mark needs war time and an enemy, but disactive_ alone stops the click, so a
        // busy enemy is refused even when no mark is shown.
        onBattleCover_.SetActive(GuildWar.IsWarTime && !isAlly && disactive_);
    }

    public void OnClickBattle()
    {
        if (disactive_) Dialog.Note(GuildWar.BusyText);
        else GuildWarEntrySlotAction.OnAction_EnterBattle(userID);
    }

    public void OnClickDetail() => GuildWarEntrySlotAction.OnAction_ShowDetail(userID, isAlly_);
}
