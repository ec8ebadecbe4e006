/*
 * Shows the player and the chosen opponent side by side before a friendly match, each with a
 * portrait, level, power and party. Look builds the window, and OnShowUI fills it from the player
 * selected in OccupyPvP and from the player's own friendly party. From there OnClick goes on to
 * the battle entry, while OnClose gives the match up and clears the opponent's data. The two ways
 * out must stay apart, as only the second may clear that data.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.View.Action;
using static Kit;

/// <summary>Shows whom the player is about to meet in a friendly match.</summary>
[Template("uis/kor/lobby/lobby_friendlyenterpopup"), Window(eUIType.lobby_FriendlyEnterPopup)]
public partial class uFriendly_EnterPopup : ClosingWindow, ILook
{
    /// <summary>
    /// The fighters are far taller than their stage: set 24 below its floor, they reach 452 - 24 =
    /// 428 up, against a height of 236. Apart is the distance of each from the middle, so they
    /// stand 508 from each other.
    /// </summary>
    private const float StageHeight = 236, FighterSize = 452, BelowStage = 24, Apart = 254, Card = 84;

    /// <summary>The crossed swords, as a share of those that fill the screen.</summary>
    private const float SwordsSize = 0.66f;

    /// <summary>
    /// The names beginning with own are the player's, on the left; the others are the opponent's,
    /// on the right.
    /// </summary>
    [Ui] private QelText userLevel_, userName_, battlePower_, ownLevel_, ownName_, ownPower_;
    [Ui] private Image portrait_, ownPortrait_, field_;
    [Ui] private PartyLine heroSlots_, ownSlots_;

    public uFriendly_EnterPopup() => layer_ = eUILayer.layer_popup;

    /// <summary>The player's own hero and the other's draw on each other, each above a party.</summary>
    Box ILook.Look()
    {
        var swords = Place(FaceOff.Swords()).At(Alignment.MiddleCenter, 0, 6, 300, 320);
        // Scales the finished drawing, so its 300 by 320 takes up about 198 by 211.
        swords.Element.Transform.LocalScale = new(SwordsSize);
        var look = Popup((PopupSize)1000, Title("title"), OnClose,
            Layers(Place(
                    ShopLooks.Shadow().At(Alignment.LowerCenter, -Apart, 4, 220, 44),
                    ShopLooks.Shadow().At(Alignment.LowerCenter, Apart, 4, 220, 44),
                    Picture(out ownPortrait_).At(Alignment.LowerCenter, -Apart, -BelowStage, FighterSize, FighterSize),
                    Picture(out portrait_).At(Alignment.LowerCenter, Apart, -BelowStage, FighterSize, FighterSize),
                    swords
                ))
                .On("well")
                .Before(out field_)
                .Height(StageHeight),
            Row(
                    Side(Heading(out ownName_), Label(out ownLevel_), Heading(out ownPower_), PartyLine.Look(out ownSlots_, Card)),
                    Side(Heading(out userName_), Label(out userLevel_), Heading(out battlePower_), PartyLine.Look(out heroSlots_, Card))
                )
                .Gap(14),
            Label("uBattleEntry_Friendly.rules").Tint(Theme.Muted).Center(),
            Buttons(Button(OnClick).WithIcon("sword").Main()));
        // A negative width mirrors the opponent's picture, so that the two face each other.
        portrait_.Transform.LocalScale = new(-1, 1, 1);
        return look;
    }

    private static Box Side(Box name, Box level, Box power, Box party) =>
        Panel(
                Row(Column(name, level).Flush().Left().Grow(), Row(Picture("sword", 32), power).On("pill").Pad(16, 4).Hug()),
                Row(party).Center()
            )
            .Pad(14, 8)
            .Gap(6)
            .Grow();

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Without a selected player nothing is filled in, so the selection has to be made before
        // the window opens.
        if (OccupyPvP.instance.GetSelectedPlayer() is not { } opponent) return;
        (userLevel_.text, userName_.text) = (DuelTexts.Level(opponent.Level), opponent.NickName.AsPlain());
        battlePower_.text = Utill.GetNumericString(opponent.BattlePower);
        heroSlots_.Show(opponent.Heroes);
        var (me, party) = (User.instance, Party.instance.GetParty(Qel.Shared.DungeonType.Friendly));
        (ownLevel_.text, ownName_.text) = (DuelTexts.Level(me.Level), me.Nickname.AsPlain());
        // A missing friendly party counts as a power of 0.
        ownPower_.text = Utill.GetNumericString((int)(party?.BattlePoint ?? 0));
        ownSlots_.Show(Party.instance.GetPartyHeroObjectListOfDungeonType(Qel.Shared.DungeonType.Friendly));
        Looks.Show(ownPortrait_, PictureKinds.Fighter.Of(me.UserImage));
        Looks.Show(portrait_, PictureKinds.Fighter.Of(opponent.Image));
        string place = DungeonTable.GetData(GlobalVariable.FriendlyDungeonIndex_).DungeonResources;
        Looks.ShowPlace(field_, place, Looks.Undimmed, PictureKinds.DuelGround);
    }

    public void OnClick()
    {
        // Read first, while it still names the view from which the player came.
        var here = ContentHelper.CurrentView;
        Dungeon.instance.SetDungeonReady(GlobalVariable.FriendlyDungeonIndex_, false);
        // The entry of another battle gives way to this one.
        bool isEntry = here is >= eMainViewType.BattleEntryView and <= eMainViewType.BattleEntryView_GrandArena;
        // The view to go back to. From within a battle entry it is the one that entry was opened
        // from, so going back does not lead into the entry being replaced.
        Friendly.instance.SetPrevViewType(isEntry ? BattleEntry.Origin : here);
        Friendly.instance.RecoveryPartyPresetIndex(Qel.Shared.DungeonType.Friendly);
        Friendly.instance.SetPrevPartyPresetIndex();
        // Closes through UIManager and not OnClose, which would clear the battle's player data and
        // the opponent just before the entry opens.
        UIManager.CloseUI(this);
        ContentHelper.EnterBattleEntry();
    }

    /// <summary>
    /// The way out without a fight: both stores are emptied before the window closes, so the
    /// opponent does not linger for a later battle.
    /// </summary>
    public override void OnClose()
    {
        Battle.instance.ClearPlayerData();
        OccupyPvP.instance.ClearPVPPlayers();
        base.OnClose();
    }
}
