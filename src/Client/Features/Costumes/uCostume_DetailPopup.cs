/*
 * Shows one costume with its name, stats and a model, and three toggles that change the model
 * between the hero's basic, evolved and costume look. OpenFor turns an item into a skin index,
 * OnOpenUI keeps it in skinIndex_, and OnShowUI fills the texts and the faces on the toggles
 * before it selects the costume. From there OnChangeSkin swaps the model, and SkinOf turns the
 * chosen look into a skin index through the hero's row.
 */
using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>A costume on its hero, who can also change into his first and his last look.</summary>
[Template("uis/kor/lobby/costume_preview_popup"), Window(eUIType.lobby_Costume_DetailPopup)]
public partial class uCostume_DetailPopup : UIBase, ILook
{
    /// <summary>
    /// The values double as positions in toggleList_ and faces_, so their order must match the
    /// three tabs built in Look. Max is their count, and also a look that no tab has.
    /// </summary>
    public enum SkinType { Basic, MaxEvolve, Costume, Max }

    private const float StageHeight = 500, SideWidth = 300, LookHeight = 122;
    private const float FaceWidth = 150, FaceHeight = 108, FaceRim = 7, FigureSize = 172;

    [Ui] private QelText name_, about_;
    [Ui] private CostumeStats stats_;
    [Ui] private HeroModelView model_;
    [Ui] private Image home_;
    [Ui] private List<Toggle> toggleList_;
    [Ui] private Image[] faces_;

    private SkinType eSkinType_ = SkinType.Costume;
    private int skinIndex_ = -1;

    public uCostume_DetailPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var looks = Tabs(out toggleList_, OnChangeSkin, ["basic", "evolved", "costume"], down: true).Width(SideWidth);
        faces_ = [.. toggleList_.Select(static tab => Face(tab.SceneObject))];
        return Popup(PopupSize.Wide, Title("title"), OnClose,
            Row(
                    Column(
                            Panel(Heading(out name_), Paragraph(out about_), Space(), Divider(), Widget(out stats_)).Grow(),
                            looks
                        )
                        .Width(SideWidth),
                    HeroDais.Stage(out model_, out home_, StageHeight).Grow()
                )
                .Loose());
    }

    /// <summary>Previews what lies in a parcel.</summary>
    public static void OpenFor(int parcel)
    {
        // An item without a skin opens nothing.
        if (CostumeRules.SkinOf(parcel) is { } skin) UIManager.OpenUI(eUIType.lobby_Costume_DetailPopup, skin.Index);
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        skinIndex_ = param as int? ?? -1;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        var skin = UnitSkinTable.GetData(skinIndex_);
        name_.SetLevelString(skin.Name);
        about_.text = skin.SkinText > 0 ? skin.SkinText.zorLevelString() : "";
        stats_.Show(skin);
        for (var look = SkinType.Basic; look < SkinType.Max; look++) faces_[(int)look].Sprite = PictureKinds.Costume.Of(SkinOf(look));
        // Max matches no tab, so OnChangeSkin gets past its check for an unchanged look and shows
        // the model anew, even if the costume tab was still on from last time. Should setting the
        // toggle already raise OnChangeSkin, the direct call finds the look unchanged and returns.
        eSkinType_ = SkinType.Max;
        toggleList_[(int)SkinType.Costume].IsOn = true;
        OnChangeSkin((int)SkinType.Costume);
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);

    public void OnChangeSkin(int index)
    {
        // A call for a toggle that is off is ignored, so switching tabs loads one model and not
        // two.
        if (!toggleList_[index].IsOn || (SkinType)index == eSkinType_) return;
        eSkinType_ = (SkinType)index;
        var unit = UnitTable.GetData(UnitSkinTable.GetData(skinIndex_).Unit);
        int skin = SkinOf(eSkinType_);
        // A look without a row is logged, and the model and its backdrop stay as they were.
        if (UnitSkinTable.table_.FindData(skin) is null)
        {
            QelDebug.LogError($"UnitSkinTable is null! [ index : {skin} ]");
            return;
        }
        home_.ShowFittingRoom();
        model_.Show(unit, skin, how: HeroGrowthManager.EnterType.Wardrobe);
    }

    private int SkinOf(SkinType look)
    {
        var unit = UnitTable.GetData(UnitSkinTable.GetData(skinIndex_).Unit);
        return look == SkinType.Costume ? skinIndex_
            : look == SkinType.Basic ? unit.Skin
            : CostumeRules.LookOf(unit, unit.EvolveSkin);
    }

    /// <summary>A face at the left of a tab, which is high enough for it.</summary>
    private static Image Face(SceneObject tab)
    {
        var room = tab.GetComponent<LayoutElement>()!;
        // Centred in a tab 122 high, the frame of 108 leaves 7 above and below, as much as FaceRim
        // leaves at its left.
        room.MinHeight = room.PreferredHeight = LookHeight;
        var frame = new SceneObject("frame", tab, ui: true);
        Looks.Panel(frame, "well").RaycastTarget = false;
        // Keeps a layout group on the tab from moving the frame, which is placed by hand.
        frame.AddComponent<LayoutElement>().IgnoresLayout = true;
        frame.Put(tab, Alignment.MiddleLeft, FaceRim, 0, FaceWidth, FaceHeight);
        // Moves the tab's words out from under the frame: 7 of rim, 150 of frame and 14 of gap
        // make them start 171 from the left.
        foreach (var word in tab.GetComponentsInChildren<Text>(includeInactive: true))
            (word.Alignment, word.Rect.OffsetMin) = (Alignment.MiddleLeft, new(FaceRim * 3 + FaceWidth, word.Rect.OffsetMin.Y));
        // The figure is 172 square and the frame just 150 by 108, so the mask cuts off what hangs
        // over. As the figure hangs from the top, it loses its lower part.
        frame.AddComponent<RectMask>();
        var face = Looks.Icon(frame, "face", null);
        face.Put(frame, Alignment.UpperCenter, 0, 3, FigureSize, FigureSize);
        return face;
    }
}
