using System.Runtime.CompilerServices;
using Host;
using Qel;
using Qel.Events.Item;
using Qel.Shared;
using QelNotify;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroLogic = Qel.Logics.Hero;

/// <summary>A screen for one step of a hero's growth: what he is and becomes at the left, the player's materials at the right.</summary>
public abstract partial class GrowthScreen : UIBase
{
    protected const int FewGoldText = Texts.NoGold, FewMaterialsText = Texts.FewMaterialsOrGold;
    private const int BelowCapText = 3805;
    /// <summary>The width beside the hero, whose weapon reaches far to his left.</summary>
    protected const float StepsWidth = 218;

    /// <summary>The altar in a sheet, over one line of heroes or over the player's store, which has a heading.</summary>
    protected const float AltarHeight = 376, AltarOverStore = 344;

    /// <summary>The step's button, with room for its picture.</summary>
    protected const float StepWidth = 300;

    private const float GainsEdge = 10;

    [Ui] protected PriceTag price_;
    [Ui] protected Button button_;
    protected long heroId_;
    private readonly ExclusiveStage ownStage = new();

    protected static HeroLogic Logic => HeroLogic.instance;
    protected Hero? Target => Logic.GetHero(heroId_);

    protected abstract string Heading { get; }
    protected abstract int HelpIndex { get; }

    /// <summary>The hero himself stands beside the sheet, on the stage of his details.</summary>
    protected virtual bool IsOnStage => false;

    public override void SetBaseUI() => uContentTopFrame.SetContent(Heading, SortingOrder, true, OnClose, HelpIndex);

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (IsOnStage) ownStage.Take(UIManager.GetUI(eUIType.lobby_HeroDetails));
        if (SHeroInfoView.Current is var stage && stage != null) Enter(stage);
        Listen<UserInforefresh>(OnUserInfoRefresh);
        Listen<ItemEvent>(OnItemEvent);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        if (SHeroInfoView.Current is var stage && stage != null) Leave(stage);
        ownStage.GiveBack();
        base.OnHideUI();
    }

    /// <summary>The hero's stage makes ready for the step.</summary>
    public virtual void Enter(SHeroInfoView stage) => stage.IsBetweenSheets = IsOnStage;

    protected virtual void Leave(SHeroInfoView stage) => stage.IsBetweenSheets = false;

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public virtual void OnClose()
    {
        UIManager.CloseUI(this);
        PlayHeroDetailsAni.TempInstance.BroadCast();
    }

    /// <summary>Shows the step's price and whether it can be taken; runs again when the player's means change.</summary>
    protected abstract void SetCost();

    /// <summary>What he gains stands to his left, what it takes on the sheet to his right.</summary>
    /// <param name="heart">Where he is, for what flies to him.</param>
    protected static Box Stage(Box gains, out Transform heart, params ReadOnlySpan<Box?> sheet) =>
        Stage(StepsWidth, gains, out heart, sheet);

    /// <param name="width">Of what he gains, which has a small panel of its own, so that the hall is seen around it.</param>
    protected static Box Stage(float width, Box gains, out Transform heart, params ReadOnlySpan<Box?> sheet) =>
        StagePage(
            Row(Column(gains.On("glass").Pad(GainsEdge, 8), Space()).Flush().Width(width + GainsEdge * 2), Place(out heart)),
            sheet
        );

    /// <summary>Whose step it is, over the stage.</summary>
    protected static Box Who(out QelText name, out HeroMarks marks)
    {
        var title = Title(out name).Sized(34f).Left().Edged();
        // A long name gets smaller letters.
        name.Wraps = false;
        return Column(title, Widget(out marks)).Flush().Left();
    }

    protected Box StepButton(Action click, Words words) => CostButton(out price_, click, words).As(out button_);

    /// <summary>Why the step can't be taken, beside its button.</summary>
    protected static Box Reason(out QelText reason, [CallerArgumentExpression(nameof(reason))] string name = "") =>
        Label(out reason, name).Sized(Letters.Small).Tint(QelColor.notEnoughTextColor).Right().Grow();

    /// <summary>The hero, for operations that must have one.</summary>
    protected Hero? Expected()
    {
        if (Target is null) QelDebug.LogError($"hero is null! [ heroId : {heroId_} ]");
        return Target;
    }

    protected void ShowPrice(MaterialCards cards, UnitGrowthTable? row)
    {
        cards.Show(row);
        price_.Show(eResrouceType.Gold, MaterialCards.GoldOf(row));
    }

    /// <summary>The text that says why a step from the level cap can't be taken; 0 where it can.</summary>
    protected int StepRefusal(Hero hero, MaterialCards cards) =>
        !hero.IsMaxLevel() ? BelowCapText
        : cards.IsShort ? Texts.MaterialsMissing
        : price_.IsShort ? FewGoldText
        : 0;

    private void OnUserInfoRefresh(UserInforefresh message)
    {
        if (message.type == eResrouceType.Gold) SetCost();
    }

    private void OnItemEvent(ItemEvent message) => SetCost();
}
