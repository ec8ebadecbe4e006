/*
 * Draws one costume as a card with its state, its buttons and a panel of bonus lines that can be
 * unfolded. Fill gives a list as many slots as it needs and lets the caller set up each one. For
 * an owned hero the caller runs Init, then SetSelected, then SetMarks; the book needs only the
 * first two. Clicks do not select the slot themselves but send a message, and the list that hears
 * it calls SetSelected. uHeroSkinSlot_Stats turns one skill hit into a line of text, or hides
 * itself.
 */
using Host;
using Qel.Helpers;
using Qel.Scene;
using Qel.Shared;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using ItemLogic = Qel.Logics.Item;
using UIEffect = GlintManager.eEffectTag;

/// <summary>A costume in the tab of an owned hero, or of one of the book.</summary>
[Template("uis/kor/lobby/heroskinslot")]
public class uHeroSkinSlot : QelUIScenelet, ILook
{
    private const int StatLines = 4;

    [Ui] private uItemCard itemCard_;
    [Ui] private QelText skinTitle_, skindesc_;
    [Ui] private SceneObject used_, nohas_, has_, apply_, selected_, btnOpen_, btnBuyGoto_, btnShowImage_, panelOpenedInfo_;
    [Ui] private ToggleBG buyLook_;
    [Ui] private List<uHeroSkinSlot_Stats> skinStatsList_;

    private uHeroInfos.HeroInfoType heroInfoType_;
    private int itemIndex_;
    /// <summary>
    /// Given by SetMarks; until then the wear button does nothing.
    /// </summary>
    private Action? onEquip_;
    private ZORGlint? glint_;

    public int SkinIndex { get; private set; }
    public bool IsSelected { get; private set; }

    /// <summary>
    /// Decides which message a click sends and whether the picture button may show.
    /// </summary>
    private bool InBook => heroInfoType_ == uHeroInfos.HeroInfoType.HeroBook_HeroInfos;

    Box ILook.Look() =>
        Column(
                Row(
                    Widget(out itemCard_).Size(88).Over(new Box("frame").On("selected").Size(96).As(out selected_)),
                    Column(Value(out skinTitle_), Note(out skindesc_)).Tight().Grow(),
                    IconButton("info", OnOpen).Size(40).As(out btnOpen_),
                    IconButton("shop", OnBuy).Size(40).As(out btnBuyGoto_).Dimmable(out buyLook_),
                    Tag(Label(Texts.Worn)).As(out used_),
                    Note("HeroInfo.notOwned").As(out nohas_),
                    Label("HeroInfo.owned").As(out has_),
                    Button(OnEquip, "HeroInfo.wear").Main().As(out apply_),
                    Button(OnShowImage, "HeroInfo.picture").As(out btnShowImage_)
                ),
                Panel(Several(out skinStatsList_, StatLines)).Tight().As(out panelOpenedInfo_)
            )
            .On("card")
            .Padded()
            .As(out Button _)
            .OnClick(OnClick);

    /// <summary>Shows a list of costumes in a scrolling column, with more slots where they are needed.</summary>
    public static void Fill(ScrollRectEx view, List<uHeroSkinSlot> slots, List<int> skins, Action<uHeroSkinSlot, int> show)
    {
        while (slots.Count < skins.Count) slots.Add(UIManager.CreateUIObject<uHeroSkinSlot>(view.Content)!);
        // Slots beyond the list are hidden and kept for a longer one: with five slots and three
        // costumes, the last two are switched off and not passed to show.
        foreach (var (index, slot) in slots.Index())
        {
            slot.SceneObject.SetActive(index < skins.Count);
            if (index < skins.Count) show(slot, skins[index]);
        }
    }

    /// <param name="itemIndex">The costume as an item that the player holds; 0 for none.</param>
    public void Init(uHeroInfos.HeroInfoType type, int skinIndex, int itemIndex, int tier)
    {
        (heroInfoType_, SkinIndex, itemIndex_) = (type, skinIndex, itemIndex);
        var row = UnitSkinTable.GetData(skinIndex);
        uItemCardFunc.InitHero(itemCard_, row, false, tier);
        // Set only when empty, because Init runs again on the same slot at each refresh.
        itemCard_.onClick_ ??= OnClick;
        (skinTitle_.text, skindesc_.text) = (row.Title.zorLevelString(), row.SkinText > 0 ? row.SkinText.zorLevelString() : "");
        // Looks for the item that grants this costume; null when no item does, and then the shop
        // button is hidden too.
        var item = ItemTable.table_.Values.FirstOrDefault(item => item.eItemType == ItemType.Skin && item.TypeValue == skinIndex);
        // Switched on while the player holds none of the item, be it a missing entry or a count of
        // 0.
        buyLook_.OnToggle(ItemLogic.instance.GetItem(item?.Index ?? 0) is not { Count: > 0 });
        // Shown only if the shop has an offer for this very item. The "or" belongs to the type
        // pattern, so the item has to match for both kinds of offer.
        btnBuyGoto_.SetActive(
            item is not null
                && CashShopTable.table_.Values.Any(offer =>
                    offer.eCashShopType is CashShopType.Costume or CashShopType.CostumePackage && offer.ConditionValue == item.Index
                )
        );
        // Keeps only the positive hits, so [12, 0, 7] becomes [12, 7]; a costume without a skill
        // row gives an empty list.
        int[] hits = [.. SkillTable.table_.FindData(row.CostumeSkill)?.SkillHit.Where(static hit => hit > 0) ?? []];
        // Goes by the number of lines, not of hits: with two hits the last two lines get 0 and
        // hide themselves, and a fifth hit would not be shown.
        for (int i = 0; i < skinStatsList_.Count; i++) skinStatsList_[i].Init(skinIndex, hits.ElementAtOrDefault(i), 1);
        btnOpen_.SetActive(hits.Length > 0);
        // Leaves no mark from the slot's earlier use and folds the bonus panel, so SetMarks has to
        // come after Init.
        foreach (var part in (ReadOnlySpan<SceneObject>)[used_, nohas_, has_, apply_, panelOpenedInfo_]) part.SetActive(false);
    }

    public void SetSelected(bool isSelected)
    {
        IsSelected = isSelected;
        selected_.SetActive(isSelected);
        // The picture button needs both the choice and the book; in the owned tab it stays hidden.
        btnShowImage_.SetActive(isSelected && InBook);
    }

    public void SetMarks(bool isWorn, bool isOwned, Action apply)
    {
        onEquip_ = apply;
        // Exactly one of the four shows: worn, not owned, owned, or the wear button in place of
        // "owned" on the selected slot. IsSelected is read here, so SetSelected has to run first.
        used_.SetActive(isWorn);
        nohas_.SetActive(!isWorn && !isOwned);
        has_.SetActive(!isWorn && isOwned && !IsSelected);
        apply_.SetActive(!isWorn && isOwned && IsSelected);
    }

    public void SetCostumeEffect() => PlayAt(itemCard_.Transform, UIEffect.CostumeGainEffect, ref glint_);

    public void OnClick()
    {
        // In the owned tab a click on the selected slot is sent again, while the book sends
        // nothing for it.
        if (!InBook) HeroSkinNotify.OnSelectSkin(SkinIndex, itemIndex_);
        else if (!IsSelected) HeroBookHeroSkinNotify.OnSelectSkin(SkinIndex);
    }

    /// <summary>
    /// Flips the panel's present state; the next Init folds it again.
    /// </summary>
    public void OnOpen() => panelOpenedInfo_.SetActive(!panelOpenedInfo_.ActiveSelf);
    public void OnEquip() => onEquip_?.Invoke();
    public void OnBuy() => ContentHelper.OnCostumeShop();

    public void OnShowImage()
    {
        if (uHeroInfos.GetHeroBookData() is not { } page) return;
        // Written into the page before the view changes, because the illustration takes its title
        // from the page's costume.
        page.skinIndex_ = SkinIndex;
        SceneManager.instance!.ChangeView(eMainViewType.HeroIllustrationView, page);
    }
}

/// <summary>One value that a costume adds.</summary>
public partial class uHeroSkinSlot_Stats : Component, ILook
{
    [Ui] private QelText textTitle_, textValue_;

    Box ILook.Look() => Row(Label(out textTitle_).Grow(), Label(out textValue_).Tint(QelColor.UpDeltaColor).Right());

    public void Init(int skinIndex, int skillHitIndex, int level)
    {
        string[] words = Words(skinIndex, skillHitIndex, level);
        // Words gives either two entries or none; with none the line is hidden and its old texts
        // are left alone.
        SceneObject.SetActive(words.Length > 0);
        if (words is [var title, var value]) (textTitle_.text, textValue_.text) = (title, value);
    }

    /// <summary>What a hit adds to, and how much; nothing without one.</summary>
    public static string[] Words(int skinIndex, int skillHitIndex, int level)
    {
        // An index of 0 or less is not looked up; it gives an empty array, as does a hit that is
        // not found.
        if ((skillHitIndex > 0 ? SkillHelper.GetSkillHitTable(skillHitIndex) : null) is not { } hit) return [];
        // An unknown costume leads to unit 0, and if no unit is found the title is built with
        // BattleType.None.
        var unit = UnitTable.table_.FindData(UnitSkinTable.table_.FindData(skinIndex)?.Unit ?? 0);
        string title = Utill.GetOptionString(hit.eStatusType, AttackTypeOf(unit?.eBattleType ?? BattleType.None));
        return [title, Utill.GetPlusValueStringText(hit, level, 100)];
    }
}
