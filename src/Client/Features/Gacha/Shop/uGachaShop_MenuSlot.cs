/*
 * Draws a kind of summon as a menu entry and reports when it is chosen. Menu makes the entries,
 * gives them their kinds and joins them in one ToggleGroup; Init has to follow, as it reads the
 * kind for the title, the face and the free badge. A choice goes to the callback given to Init or,
 * without one, out as an announcement with a treasure key.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>One kind of summon in the menu at the left.</summary>
[Template("uis/kor/lobby/gachashop_new_menuslot")]
public class uGachaShop_MenuSlot : uFrameBase, ILook
{
    private const int FirstTenTitle = 50019001, AccessoriesTitle = 50019002, AllHeroesTitle = 60191300;
    /// <summary>
    /// The face takes an inset of 4 and a width of 48, so an indent of 60 leaves the words 8 clear
    /// of it.
    /// </summary>
    private const float EntryHeight = 54, Indent = 60, FaceSize = 48;

    [Ui] private Toggle toggle_;
    [Ui] private QelText title_;
    [Ui] private Image face_;
    [Ui] private uNotification notification_;
    [Set] private TreasureType treasureType_;

    private Action<TreasureType>? callback_;

    public Toggle Toggle => toggle_;
    public TreasureType treasureType => treasureType_;

    Box ILook.Look()
    {
        var chosen = Column().On("stripe-left").Tint(Theme.Gold with { A = 0.16f }).As(out Image stripe);
        var words = Row(Label(out title_).Sized(Letters.Small).Grow());
        words.Element.GetComponent<LayoutGroup>()!.Padding = new(Indent, 0, 0, 0);
        var entry = Layers(chosen, words).As(out Image touched).As(out toggle_).OnChange(OnToggle);
        (touched.Color, toggle_.TargetGraphic, toggle_.Mark) = (Color.Clear, touched, stripe);
        var face = Picture(out face_, size: FaceSize);
        return entry
            .Height(EntryHeight)
            .Over(face, Alignment.MiddleLeft, inset: 4)
            .Over(Widget(out notification_), Alignment.MiddleRight, inset: 4);
    }

    /// <summary>A column of entries, of which one is chosen.</summary>
    public static Box Menu(out List<uGachaShop_MenuSlot> slots, TreasureType[] kinds, string name)
    {
        var menu = Column(Several(out slots, kinds.Length, name: name)).Flush();
        var group = menu.Element.AddComponent<ToggleGroup>();
        // Entries and kinds are paired by position, so the slots follow the order of the array.
        foreach (var (slot, kind) in slots.Zip(kinds)) (slot.treasureType_, slot.toggle_.Group) = (kind, group);
        return menu;
    }

    public void Choose(bool isChosen)
    {
        // OnToggle does not run for a silent change, so the title's colour is renewed by hand.
        toggle_.SetSilently(isChosen);
        ShowChosen();
    }

    /// <param name="callback">Without one the choice is announced.</param>
    public void Init(Action<TreasureType>? callback)
    {
        callback_ = callback;
        // The base kind gives a kind with better chances the title of its usual one. ContentHelper
        // takes a table row, so one is made up with just the kind and the default chances.
        int title = treasureType_.BaseKind() switch
        {
            TreasureType.Hero => AllHeroesTitle,
            TreasureType.FirstSummonHero10 => FirstTenTitle,
            TreasureType.Accessories => AccessoriesTitle,
            var kind => ContentHelper.GetGachaTitle(
                new TreasureTable { TreasureType = (short)kind, ProbabilityValue = (short)ProbabilityValue.Default }
            ),
        };
        title_.SetSystemString(title);
        ShowFace();
        ShowChosen();
        notification_.SetCheckData(DrawingManager.FreeBadgeOf(treasureType_));
    }

    public void OnToggle(bool isOn)
    {
        ShowChosen();
        // In a group the entry being left is toggled too; it changes colour but reports nothing.
        if (!isOn) return;
        if (callback_ is not null)
        {
            callback_(treasureType_);
            return;
        }
        var summons = DrawingManager.instance!;
        var key = summons.SelectedTreasureKey;
        // Changes the kind and keeps the rest of the key, so the player stays with, say, the
        // better chances. If no group has that key, the kind's own key is announced instead.
        key.ChangeTreasureType(treasureType_);
        GachaNotify.OnSelectMenu(summons.TreasureGroup.ContainsKey(key) ? key : TreasureKey.GetTreaseureKey(treasureType_));
    }

    /// <summary>The best that it can bring.</summary>
    private void ShowFace()
    {
        var kind = treasureType_;
        if (kind.GivesHeroes())
        {
            // Without a hero or a piece to show, the picture stays as it was.
            if (SummonPrizes.FaceOf(kind) is { } hero) face_.Sprite = IconAtlases.Face($"{hero.Skin}");
        }
        else if (SummonPrizes.PiecesOf(kind) is [var piece, ..]) this.ShowItem(piece.Index, face_);
    }

    private void ShowChosen() => title_.Color = toggle_.IsOn ? Theme.Gold : Theme.Muted;
}
