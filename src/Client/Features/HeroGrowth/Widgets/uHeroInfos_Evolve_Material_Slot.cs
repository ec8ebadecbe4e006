using System.Numerics;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A material that a step needs. Where crystals or essences are short, a button offers to make them.</summary>
[Template("uis/kor/lobby/heroinfos_evolve_material_slot")]
public partial class uHeroInfos_Evolve_Material_Slot : uHeroInfos_MaterialItemSlot
{
    private const int LeastStarsToMake = 2;

    private const float NameWidth = 98, NameHeight = 44, LoneNameWidth = 200, AltarNameWidth = 150;

    private const float CardOnAltar = 96, CornerButton = 36;

    /// <summary>A card, and the plate below it.</summary>
    public static readonly Vector2 OnAltar = new(Altar.PlateWidth, CardOnAltar + Altar.AbovePlate + Altar.PlateHeight);

    [Ui] private QelText textCount_, name_;
    [Ui] private SceneObject btnAutoFill;
    [Set] private bool tellsName, isOnAltar;
    private int countHave_, countNeed_;

    public bool HasEnough => countHave_ >= countNeed_;

    private bool CanBeMade =>
        ItemHelper.IsCrystalMaterialItem(itemIndex_) || ItemTable.table_.FindData(itemIndex_)?.eSubType == ItemSubType.HeroEvolve;

    public override Box Look()
    {
        var name = Label(out name_).Sized(17f).Aligned(Alignment.UpperCenter);
        var slot = Column(
                Card(out iconTrans_, 72),
                Row(
                        Label(out textCount_).Sized(Letters.Small),
                        IconButton("plus", OnClick_AutoFill).Main().Size(32).As(out btnAutoFill).Hidden()
                    )
                    .Tight()
                    .Center()
                    .Height(32)
            )
            .Flush()
            .Center()
            .Width(100)
            .Height(104)
            .Covered(name);
        name.Element.Rect.Hold(Alignment.LowerCenter, 0, 0, NameWidth, NameHeight);
        (name.Element.Rect.Pivot, name.Element.Rect.AnchoredPosition) = (new(0.5f, 1), default);
        return slot;
    }

    /// <summary>Writes the name below the card, where there is room.</summary>
    public void TellName() => tellsName = true;

    /// <summary>Over a bright place.</summary>
    public void EdgeLetters()
    {
        Looks.Edge(name_);
        Looks.Edge(textCount_);
    }

    /// <summary>Makes the card as large as the heroes on the altar, with its name and number on one plate.</summary>
    public void LieOnAltar()
    {
        (tellsName, isOnAltar) = (true, true);
        var column = iconTrans_.Parent!.SceneObject;
        var lines = column.GetComponent<LinearLayout>()!;
        (lines.ChildAlignment, lines.Spacing) = (Alignment.UpperCenter, Altar.AbovePlate);
        Resize(iconTrans_.SceneObject, CardOnAltar, CardOnAltar);
        var plate = textCount_.Transform.Parent!.SceneObject;
        Resize(plate, Altar.PlateWidth, Altar.PlateHeight);
        plate.GetComponent<LayoutGroup>()!.Padding = new(0, 0, Altar.NameHeight, 4);
        Looks.Panel(plate, "pill");
        // On the card's corner it covers no words.
        btnAutoFill.Put(column, Alignment.UpperRight, -CornerButton / 4, CornerButton / 4, CornerButton, CornerButton);
        btnAutoFill.GetComponent<LayoutElement>()!.IgnoresLayout = true;
        // Letters over the plate are as dark as it needs.
        name_.Rect.Hold(Alignment.LowerCenter, 0, Altar.PlateHeight - Altar.NameHeight - 5, AltarNameWidth, Altar.NameHeight);
        name_.Wraps = false;
        name_.BestFit = true;
        name_.MinSize = 12;
        name_.Alignment = Alignment.MiddleCenter;
    }

    /// <summary>Makes the card as large as what lies beside it.</summary>
    public void Enlarge(float card)
    {
        const float Beside = 12, Foot = 32;
        Resize(iconTrans_.SceneObject, card, card);
        Resize(iconTrans_.Parent!.SceneObject, card + Beside, card + Foot);
    }

    private static void Resize(SceneObject part, float width, float height)
    {
        var wish = part.GetOrAddComponent<LayoutElement>();
        wish.MinWidth = width;
        wish.PreferredWidth = width;
        wish.MinHeight = height;
        wish.PreferredHeight = height;
        part.Rect.SizeDelta = new(width, height);
    }

    /// <summary>All names have letters of one size, however large the cards are.</summary>
    public void FitName(float cardScale, bool isAlone)
    {
        name_.Transform.LocalScale = new(new Vector2(1 / cardScale), 1);
        name_.Rect.SizeDelta = isOnAltar
            ? new(AltarNameWidth, Altar.NameHeight)
            : new((isAlone ? LoneNameWidth : NameWidth) * cardScale, NameHeight);
    }

    public void Initialize() => textCount_.text = "";

    public override void Init(int itemIndex)
    {
        Initialize();
        base.Init(itemIndex);
        name_.text = tellsName ? ItemTable.GetData(itemIndex).ItemName.zorLevelString() : "";
        btnAutoFill.SetActive(CanBeMade);
    }

    public void SetCount(int held, int needed, bool autoFill) => Count(GrowthCards.OutOf(held, needed), "", held, needed, autoFill);
    public void SetCount2(string text, int held, int needed, bool autoFill) =>
        Count(text, GrowthCards.OutOf(held, needed), held, needed, autoFill);
    public void SetBottomTextCount(int held, int needed, bool autoFill) => SetCount2("", held, needed, autoFill);
    public void SetBottomTextResultCount(int needed, int held, bool autoFill) => Count("", $"{held}/{needed}", held, needed, autoFill);

    public void SetBottomTextResultCount2(int needed, int held, bool autoFill) =>
        Count("", $"{needed}", held, needed, autoFill);

    private void Count(string onCard, string below, int held, int needed, bool autoFill)
    {
        SetCount(onCard);
        (textCount_.text, countHave_, countNeed_) = (below, held, needed);
        textCount_.Color = held >= needed && below.Contains('/') ? QelColor.UpDeltaColor : Theme.Cream;
        btnAutoFill.SetActive(autoFill && held < needed && CanBeMade);
    }

    public void OnClick_AutoFill()
    {
        if (ItemTable.table_.FindData(itemIndex_) is not { } row) return;
        int missing = countNeed_ - countHave_;
        if (ItemHelper.IsCrystalMaterialItem(row))
            uCrystal_Popup_AutoFill.Offer(row.Index, missing);
        else if (row.ItemStar < LeastStarsToMake)
            Dialog.Note(Texts.NothingSmaller);
        else if (!ItemHelper.GetEssenceComposeMaterials((int)row.TypeValue, row.ItemStar, countNeed_, out var plan, out int gold))
            Dialog.Note(Texts.FewEssences);
        else
            UIManager.OpenUI<uEssence_Popup_AutoFill>(
                eUIType.lobby_Essence_Popup_AutoFill,
                popup =>
                {
                    if (popup != null)
                        popup.Init(plan, row.Index, missing, gold);
                }
            );
    }
}
