/*
 * Shows what the chosen hero wears as a foldable row of slots and marks the pieces of a complete
 * set. HeroTab supplies the hero id and the visibility; Refresh then works out the set for each
 * slot and hands each SlotMounted_Slot its piece and set size. Hero and item events redraw the
 * whole row, while HeroItemEquip only flashes one slot. A slot remembers its type and the serial
 * of its piece, and a press broadcasts both for others to act on.
 */
using Host;
using Qel.Events.Hero;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using Piece = Qel.Objects.EquipItem;
using UIEffect = GlintManager.eEffectTag;

/// <summary>What the hero wears, at his feet.</summary>
public class uHeroDetails_Equipment_SlotMounted() : HeroStrip(uHeroInfos.HeroEquips), ILook
{
    private const int SetTitle = 2082, SetHelpText = 2083;

    [Ui] private SlotMounted_Slot[] slots_;
    [Ui] private SceneObject setitemHelp_;

    Box ILook.Look() =>
        Foldable(
            Row(Several(out slots_, WearRules.Slots.Length)).Tight().Center(),
            IconButton("question", OnSetitemDesc).Size(38).As(out setitemHelp_)
        );

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<HeroEvent>(_ => Refresh());
        Listen<ItemEvent>(_ => Refresh());
        // The subtype's distance from Weapon is the index, so Weapon flashes slot 0. This holds
        // only while WearRules.Slots lists the subtypes in enum order from Weapon on.
        Listen<HeroItemEquip>(message => slots_[message.subType - ItemSubType.Weapon].Flash());
    }

    public override void Refresh()
    {
        if (!IsShow || Shown is not { } hero) return;
        setitemHelp_.SetActive(TableHelper.IsSetItemUse());
        // Runs parallel to WearRules.Slots; an empty slot or a piece without a table row gives
        // null.
        var sets = Array.ConvertAll(WearRules.Slots, slot => hero.GetEquipItem(slot) is { EquipItemTable: { } row }
            ? TableHelper.GetEquipSetTable((short)row.ItemTier, row.eOptionType, slot) : null);
        for (int i = 0; i < slots_.Length; i++)
        {
            // A set is complete when as many slots share its row as it has non-zero entries in
            // EquipType: with four such entries, three matching pieces give 3 and no mark. A
            // negative SkillIndex rules the set out.
            bool complete =
                sets[i] is { SkillIndex: >= 0 } set && sets.Count(other => other == set) == set.EquipType.Count(static type => type != 0);
            slots_[i].InitEquipItem(WearRules.Slots[i], hero.GetEquipItem(WearRules.Slots[i]),
                complete && WearRules.Slots[i] != ItemSubType.Private ? sets.Count(other => other == sets[i]) : 0);
        }
    }

    public void OnSetitemDesc() => Dialog.Tell(SetHelpText, title: SetTitle);
}

public class SlotMounted_Slot : QelScenelet, ILook
{
    /// <summary>
    /// Indexed by subtype minus Weapon, so the order must follow the enum: index 4 is the helmet.
    /// </summary>
    private static readonly string[] Signs = ["sword", "armour", "necklace", "ring", "helmet", "gem"];

    [Ui] private uItemCard ItemCard_;
    [Ui] private Image sign_;
    [Ui] private SceneObject empty_, setMark_;

    /// <summary>
    /// Keyed by set size; each shine is made on first need and reused.
    /// </summary>
    private readonly Dictionary<int, uItemSetObject> setShines = [];
    private long serial_ = NoPiece;
    private ZORGlint? flash;

    public ItemSubType ItemSubType { get; private set; }

    Box ILook.Look() =>
        Layers(IconButton("none", OnClick).Size(66).Over(Picture(out sign_, size: 40)).As(out empty_), Widget(out ItemCard_).Size(66))
            .Size(66)
            .Over(Picture("medal", 26).As(out setMark_).Hidden(), Alignment.LowerRight, inset: -4);

    /// <summary>What is seen where nothing is worn.</summary>
    internal static Sprite? SignOf(ItemSubType slot) => Theme.Icon(Signs[slot - ItemSubType.Weapon]);

    /// <param name="setSize">Of the complete set that the piece belongs to; 0 for none.</param>
    public void InitEquipItem(ItemSubType slot, Piece? piece, int setSize)
    {
        (ItemSubType, serial_) = (slot, piece?.Serial ?? NoPiece);
        Looks.Show(sign_, SignOf(slot));
        sign_.Color = Color.White with { A = 0.4f };
        empty_.SetActive(piece is null);
        setMark_.SetActive(setSize > 0);
        // The size may have changed since the last call, so the former shine must go before the
        // current one is shown.
        foreach (var shine in setShines.Values) shine.Hide();
        if (setSize > 0 && !setShines.ContainsKey(setSize)) setShines[setSize] = uItemSetObject.CreateObject(ItemCard_.Transform, setSize);
        ItemCard_.SceneObject.SetActive(piece is not null);
        uItemCardFunc.InitEquipItem_(ItemCard_, piece);
        // InitEquipItem runs on every refresh; assigning only when null keeps a handler that is
        // already there.
        ItemCard_.onClick_ ??= OnClick;
        if (setSize > 0) setShines[setSize].Show();
    }

    public void Flash() => PlayAt(ItemCard_.Transform, UIEffect.MontingEquip, ref flash);

    public void OnClick()
    {
        var message = HeroDetails_Equipment_MountedSlot.TempInstance;
        (message.serial_, message.itemSubType_) = (serial_, ItemSubType);
        message.BroadCast();
    }
}
