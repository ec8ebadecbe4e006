/*
 * Runs the window in which materials and gold are turned into stones. OnOpenUI picks the kind of
 * mix, and Refill redraws the recipe through Init and the material list beside it. Plus and minus
 * change the count and run Init again, which works out what is lacking; OnItemMix relies on that
 * result before it sends the request. The answer is booked at once in OnCompleteComposeTranscend,
 * and a visible window then plays the show in CoUpdateCompose. EndShow cleans up after the show,
 * whether it ran out or the window was disabled.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using Item = Qel.Logics.Item;

/// <summary>Mixes materials into stones that transcend or awaken heroes.</summary>
[Template("uis/kor/lobby/transcend_stone_mix")]
[Window(eUIType.lobby_InventoryTranscend, UILoadInfo.ParamFlag.main | UILoadInfo.ParamFlag.close)]
public class uInventory_StoneMix : UIBase, ILook
{
    /// <summary>
    /// MaxSlotCount sizes the material slots, the essences and the effects alike, since one index
    /// runs through all three.
    /// </summary>
    private const int MaxSlotCount = 5, TranscendTitle = 40046, AwakenTitle = 40118, TranscendTip = 3235, AwakenTip = 3236;
    private const float ShowSeconds = 4, ListWidth = 552, StoneAt = 392, BehindVessels = 0.58f;
    private const float BoardHeight = 278;

    /// <summary>The stone lies in a dish: how large both are, and how high their middles are above the board.</summary>
    private const float StoneSize = 178, StoneMiddle = 124, DishSize = 214, DishMiddle = 54;

    /// <summary>What melts into it hangs around it, in a bow of so many degrees.</summary>
    private const float EssenceSize = 72, BowWidth = 156, BowHeight = 140, Bow = 210;

    [Ui] private uHeroInfos_MaterialItemInventory materialItemInventory_;
    [Ui] private List<uHeroInfos_Evolve_Material_Slot> materialSlots_;
    [Ui] private QelText notPossibleText_, count_, mixTip_, stoneName_;
    [Ui] private PriceTag costText_;
    [Ui] private Button minusBtn_;
    [Ui] private Image image_;
    [Ui] private List<Image> essences_;
    [Ui] private SceneObject lack_;
    [Ui] private ToggleBG mixLook_;

    private readonly WindowEffects effects_ = new();
    /// <summary>
    /// The effect at an index belongs to the material slot of the same index; kept so that EndShow
    /// can clear it.
    /// </summary>
    private readonly ZORGlint?[] mixHeroEvolveStoneEffectList_ = new ZORGlint?[MaxSlotCount];
    private MixType mixType_ = MixType.BeyondCompose;
    private int transcendStoneCount_ = 1;
    /// <summary>
    /// The first is worked out anew by SetMaterialSlot. The second is true while the show holds the
    /// input block, and lets EndShow run its cleanup once.
    /// </summary>
    private bool isNotEnoughMaterial_, isMixing_;

    private bool IsAwaken => mixType_ == MixType.AwakeStone;

    Box ILook.Look()
    {
        WorkScene.Around(WorkScene.Trade.Alchemist, PageEdge, BesideSheet(ListWidth), StoneAt, personFrom: 900, level: BehindVessels);
        return SheetPage(
            ListWidth,
            Column(
                Layers(Stone()).Grow(),
                Board(
                        Column(
                                Row(
                                    Column(Heading(out stoneName_).Sized(Letters.Large), Note(out mixTip_)).Flush().Left().Grow(),
                                    Row(Label(out notPossibleText_).Tint(QelColor.notEnoughTextColor))
                                        .On("tooltip")
                                        .Pad(14, 4)
                                        .Hug()
                                        .As(out lack_)
                                ),
                                Row(Several(out materialSlots_, MaxSlotCount)).Center(),
                                Row(
                                    IconButton("minus", OnMinus).As(out minusBtn_),
                                    Heading(out count_).Center().Width(64),
                                    IconButton("plus", OnPlus),
                                    CostButton(out costText_, OnItemMix).Dimmable(out mixLook_).Height(56).Grow()
                                )
                            )
                            .Grow()
                    )
                    .Height(BoardHeight)
            ),
            Widget(out materialItemInventory_).Grow()
        );
    }

    /// <summary>
    /// The stone is placed between the dish and its brim, so that it seems to lie inside. Its
    /// offset is that of the lower edge: 124 - 178 / 2 = 35.
    /// </summary>
    private Box Stone() =>
        Place([
            Place(CraftResult.Shine("glow", 470, 0.45f), CraftResult.Shine("rays", 450, 0.55f))
                .At(Alignment.LowerCenter, 0, StoneMiddle, 0, 0),
            ShopLooks.Shadow().At(Alignment.LowerCenter, 0, -12, DishSize * 1.2f, 90),
            ItemOnStand.Disc("red", DishSize, DishMiddle, "dish"),
            Picture(out image_).At(Alignment.LowerCenter, 0, StoneMiddle - StoneSize / 2, StoneSize, StoneSize),
            ItemOnStand.Disc("red", DishSize, DishMiddle, "brim"),
            .. Several(out essences_, MaxSlotCount, static (out essence, _) => Essence(out essence)),
        ]);

    /// <summary>
    /// The glow and the picture share a holder without size. Hang moves that holder and
    /// SetMaterialSlot shows or hides it, so the two stay together.
    /// </summary>
    private static Box Essence(out Image essence) =>
        Place(
                CraftResult.Shine("glow", EssenceSize * 1.9f, 0.5f),
                Picture(out essence).At(Alignment.MiddleCenter, 0, 0, EssenceSize, EssenceSize)
            )
            .At(Alignment.LowerCenter, 0, 0, 0, 0);

    /// <summary>
    /// Runs the choice of mix before anything is drawn from it; a parameter other than AwakeStone,
    /// null included, gives BeyondCompose.
    /// </summary>
    public override IEnumerator OnOpenUI(object? param)
    {
        (transcendStoneCount_, mixType_) = (1, param is ItemSubType.AwakeStone ? MixType.AwakeStone : MixType.BeyondCompose);
        yield break;
    }

    public override void OnShowUI()
    {
        Listen<EssenceComposeEvent>(_ => Refill());
        base.OnShowUI();
        Refill();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override void SetBaseUI() =>
        uContentTopFrame.SetContent(IsAwaken ? AwakenTitle : TranscendTitle, SortingOrder, true, OnClose, 0);
    public void OnClose() => UIManager.CloseUI(this);
    public void OnPlus() => Count(1);
    public void OnMinus() => Count(-1);

    public void OnItemMix()
    {
        // The button can be tapped while it looks dimmed, so the shortage is tested here and
        // answered with a note.
        if (isNotEnoughMaterial_ || costText_.IsShort) Dialog.Note(Texts.FewMaterialsOrGold);
        else Item.instance.RequesStoneMix(transcendStoneCount_, (short)mixType_, OnCompleteComposeTranscend);
    }

    /// <summary>
    /// Redraws the recipe for the present count. Without a row for the mix it leaves the window as
    /// it was.
    /// </summary>
    public void Init()
    {
        if (ItemHelper.GetItemMixTable(mixType_) is not { } row) return;
        var stone = ItemTable.GetData(row.RewardItem01);
        Icon?.GetIcon(stone.IconFolder, stone.Icon, image_);
        stoneName_.SetLevelString(stone.ItemName);
        mixTip_.SetSystemString(IsAwaken ? AwakenTip : TranscendTip);
        (minusBtn_.Interactable, count_.text) = (
            transcendStoneCount_ > 1,
            string.Format(Texts.Times.zorSystemString(), Utill.GetNumericString(transcendStoneCount_))
        );
        // This and the price below come before the lines that read isNotEnoughMaterial_ and
        // IsShort; otherwise the warning would belong to the previous count.
        SetMaterialSlot(row);
        costText_.Show(ItemCode.Gold, (long)row.CostItemNum01 * transcendStoneCount_);
        image_.Color = isNotEnoughMaterial_ ? Theme.Muted with { A = 0.6f } : Color.White;
        // Missing materials are named before missing gold when both are short. An empty text hides
        // the warning and lights the button.
        notPossibleText_.text =
            isNotEnoughMaterial_ ? Texts.MaterialsMissing.zorSystemString()
            : costText_.IsShort ? Texts.NoGold.zorSystemString()
            : "";
        lack_.SetActive(notPossibleText_.text.Length > 0);
        mixLook_.OnToggle(!lack_.ActiveSelf);
    }

    protected override void OnDisabled() => EndShow();

    private void Count(int change)
    {
        // The count stops at 1 but has no upper limit here; too high a count shows up as a
        // shortage.
        transcendStoneCount_ = Math.Max(1, transcendStoneCount_ + change);
        Init();
    }

    private void Refill()
    {
        // Events and the reward popup may call this late, when the window is hidden or gone.
        if (this == null || !IsShow) return;
        Init();
        materialItemInventory_.RefreshItemsTranscendMix(
            IsAwaken ? [ItemSubType.AwakeStone] : [ItemSubType.Chrome, ItemSubType.HeroEvolve, ItemSubType.BeyondStone],
            false
        );
    }

    private void SetMaterialSlot(ItemMixTable row)
    {
        // Gold is left out because the button shows it, and a code that occurs twice keeps its
        // first entry, so that it fills one slot.
        var needs = Costs
            .Of(row, transcendStoneCount_)
            .Where(static cost => cost.Code != ItemCode.Gold)
            .DistinctBy(static cost => cost.Code)
            .ToList();
        isNotEnoughMaterial_ = false;
        foreach (var (i, slot) in materialSlots_.Index())
        {
            slot.SceneObject.SetActive(i < needs.Count);
            essences_[i].Transform.Parent!.SceneObject.SetActive(i < needs.Count);
            if (i >= needs.Count) continue;
            int held = Item.instance.GetItem(needs[i].Code)?.Count ?? 0;
            // One short material is enough: with 12 of 10 and 3 of 4 held, the second sets the
            // flag and no later slot clears it.
            isNotEnoughMaterial_ |= held < needs[i].Count;
            slot.Init(needs[i].Code);
            slot.SetTooltipEvent();
            slot.SetBottomTextCount(held, (int)needs[i].Count, true);
            // Takes the middle of equal shares, so the essences spread evenly: three of them lie
            // at 1/6, 1/2 and 5/6 of the bow.
            Hang(essences_[i], ItemTable.GetData(needs[i].Code), (i + 0.5f) / needs.Count);
        }
    }

    /// <param name="along">Where in the bow, from its left end to its right.</param>
    private void Hang(Image essence, ItemTable kind, float along)
    {
        Icon?.GetIcon(kind.IconFolder, kind.Icon, essence);
        // The angle is measured from straight above, hence the sine goes sideways and the cosine
        // up. For 1/6 it is -70 degrees, which gives about -147 aside and 172 up; for 1/2 it is 0,
        // right above the stone at 264.
        var (aside, up) = MathF.SinCos((along - 0.5f) * Bow * MathF.PI / 180);
        essence.Transform.Parent!.SceneObject.Rect.AnchoredPosition = new(aside * BowWidth, StoneMiddle + up * BowHeight);
    }

    /// <summary>The stones are the player's at once, whatever becomes of the show.</summary>
    private void OnCompleteComposeTranscend(StoneMixResp answer)
    {
        // The kind comes from the answer and not from mixType_, so the booking does not depend on
        // what the window shows by now.
        var row = ItemHelper.GetItemMixTable((MixType)answer.MixTypeValue);
        Item.instance.ProcessCostTable(row, answer.DstItemCount);
        Qel.Logics.User.instance.ChangeResource(eResrouceType.Gold, -answer.CostGameMoney, true);
        Item.instance.AddItem(answer.DstItemId, answer.DstItemCount, false, true);
        if (this != null && IsShow) StartTask(CoUpdateCompose(answer));
    }

    /// <summary>
    /// Plays the show for transcendence stones and then opens the reward popup; awakening stones go
    /// straight to the popup.
    /// </summary>
    private IEnumerator CoUpdateCompose(StoneMixResp answer)
    {
        if (!IsAwaken)
        {
            UIBlocking.On(false);
            isMixing_ = true;
            QelUISoundPlayer.PlaySound(eUISound.TranscendStoneMix, false);
            effects_.Play(GlintManager.eEffectTag.CombineTranscendStone, image_.Transform);
            // The index is attached before the filter, so each effect keeps the place of its slot.
            foreach (var (i, slot) in materialSlots_.Index().Where(static place => place.Item.SceneObject.ActiveSelf))
                ShowUIEffect(GlintManager.eEffectTag.MixHeroEvolveStone, slot.Transform, ref mixHeroEvolveStoneEffectList_[i], 2);
            for (float time = 0; time < ShowSeconds; time += QelTime.DeltaTime)
            {
                // The beat grows and quickens with time, up to 1.12 at most. After 2 seconds the
                // swell is 0.12 * 0.5 * |sin 8|, a scale of about 1.06.
                image_.Transform.LocalScale = new(1 + 0.12f * time / ShowSeconds * MathF.Abs(MathF.Sin(time * time * 2)));
                yield return null;
            }
            EndShow();
        }
        // Closing the popup leads to Refill, which shows what is left of the materials.
        Item.instance.PopupUI_GetItem(answer.DstItemId, answer.DstItemCount, !IsAwaken, Refill);
    }

    /// <summary>
    /// Also called when the window is disabled in the middle of the show, as the input block would
    /// otherwise stay on. Without a running show it returns at once, so that it does not lift a
    /// block set elsewhere.
    /// </summary>
    private void EndShow()
    {
        if (!isMixing_) return;
        (isMixing_, image_.Transform.LocalScale) = (false, new(1));
        effects_.Clear();
        for (int i = 0; i < MaxSlotCount; i++) GlintManager.ClearGlint(ref mixHeroEvolveStoneEffectList_[i]);
        UIBlocking.Off();
    }
}
