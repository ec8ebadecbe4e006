/*
 * Shows one hero's picture across the whole window, with name, title, tier and battle type in a
 * plate at the lower right. Init fills it from a page of the hero book and keeps that page.
 * Closing, by the button or the back key, hands the page to the scene manager so that the earlier
 * view can return to it. SetConfig can shift and scale the picture around a chosen point.
 */
using System.Numerics;
using Host;
using Qel.Scene;
using static Kit;
using HeroInfoProperty = Qel.View.Action.HeroBook.HeroInfoProperty;

/// <summary>The large picture of a hero of the book.</summary>
[Template("uis/kor/lobby/hero_illustration"), Window(eUIType.lobby_HeroIllustration, UILoadInfo.ParamFlag.main)]
public partial class uHeroIllustration : UIBase, ILook
{
    private const int HelpIndex = 1;
    private const float NameSize = 46;

    [Ui] private Image illustration_, class_;
    [Ui] private QelText name_, title_, tier_;

    /// <summary>The page of the book to which the player goes back.</summary>
    private HeroInfoProperty? page_;

    Box ILook.Look()
    {
        // Made by hand on the backdrop, so it lies behind the page that is built below; the fields
        // in that page are set through out arguments instead.
        illustration_ = Box.Backdrop(nameof(illustration_)).AddComponent<CoverImage>();
        illustration_.RaycastTarget = true;
        Looks.Dusk(illustration_.SceneObject, 200, 0.4f);
        return OpenPage(
                Space(),
                Row(
                    Space(),
                    Row(
                            Picture(out class_, size: 64),
                            Column(
                                    Heading(out title_).Left().Tint(Theme.Muted),
                                    Title(out name_).Left().Sized(NameSize),
                                    Heading(out tier_).Left()
                                )
                                .Tight()
                                .Left()
                                .Hug()
                        )
                        .Loose()
                        .On("tooltip")
                        .Pad(34, 20)
                        .Hug()
                )
            )
            .Over(
                Row(IconButton("question", OnGuideWeb).Size(52), IconButton("close", OnClose).Danger().Size(52)).Hug(),
                Alignment.UpperRight,
                inset: 24
            );
    }

    public void Init(HeroInfoProperty page, Sprite? sprite)
    {
        // Kept for OnClose, which hands it back when the player leaves.
        page_ = page;
        illustration_.Sprite = sprite;
        name_.SetLevelString(UnitTable.GetData(page.unitIndex_).Name);
        // Battle type and tier belong to the unit, while the title further down comes from the
        // costume, so two costumes of one hero differ only there and in the picture.
        var unit = UnitTable.GetData(page.unitIndex_);
        Looks.Show(class_, CommonSprites.GetCardBattleType(unit.eBattleType));
        tier_.text = Qel.Helpers.HeroHelper.GetHeroTierText(unit.Tier);
        // Moves the tier's colour three tenths of the way to white, so a channel of 0.2 becomes
        // 0.2 + 0.3 × 0.8 = 0.44. Alpha is then set to 1, whatever the blend gave.
        tier_.Color = Color.Lerp(Qel.Helpers.HeroHelper.GetHeroTierColor(unit.Tier), Color.White, 0.3f) with { A = 1 };
        title_.SetLevelString(UnitSkinTable.GetData(page.skinIndex_).Title);
    }

    /// <summary>The layout gives the picture its place; the origin only says where it grows from.</summary>
    public void SetConfig(float x, float y, float scale)
    {
        // Turns an offset from the centre into a pivot, which runs from 0 to 1. For a picture of
        // 1000 by 500, an offset of (100, -50) gives 0.5 - 0.1 = 0.4 and 0.5 + 0.1 = 0.6. The size
        // counts as at least 1 each way, so a picture without a size yet does not cause a division
        // by zero.
        var rect = illustration_.SceneObject.Rect;
        (rect.Pivot, rect.LocalScale) = (new Vector2(0.5f) - new Vector2(x, y) / Vector2.Max(rect.Size, Vector2.One), new Vector3(scale));
    }

    public void OnGuideWeb() => UIManager.OpenUI(eUIType.lobby_Guide_Popup, HelpIndex);

    public void OnClose()
    {
        // The window is closed before the view changes; page_ is still null here if Init never
        // ran.
        UIManager.CloseUI(this);
        SceneManager.instance!.ChangePriviousView(page_);
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        // The back key takes the same way out as the close button and is reported as handled.
        OnClose();
        return eUIBackProcess.done;
    }
}
