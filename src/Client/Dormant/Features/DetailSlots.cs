using System.Collections;
using Host;
using Qel.Events.Hero;
using Qel.Events.Item;
using Qel.Events.Spirit;
using Qel.Helpers;
using QelNotify;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;

/// <summary>A card in a list from which the player picks. It says that it was pressed; the list's screen says which cards are
/// ticked.</summary>
public abstract class DetailSlot : QelScenelet
{
    [Ui] protected uItemCard heroSlot;
    [Ui] protected uNotification notification_;
    [Ui] protected SceneObject unusable_;
    [Ui] protected QelText unusable_text_;

    private int elementIndex_ = -1;
    private bool isChecked;

    public long ID { get; protected set; }

    protected Box Card() =>
        Layers(Widget(out heroSlot).Size(96))
            .Size(96)
            .WithDot(out notification_)
            .Over(Tag(Label(out unusable_text_)).As(out unusable_).Hidden());

    protected override void OnEnabled()
    {
        heroSlot.onClick_ = OnClick;
        Listen<SelectDetailMaterialRegist>(message => SetCheck(isChecked ^ message.id == ID));
    }

    protected override void OnDisabled() => ListenNoMore();

    public void SetElementIndex(int index) => elementIndex_ = index;

    public void SetCheck(bool isOn) => heroSlot.SetCheck(isChecked = isOn);

    public void OnClick()
    {
        var message = SelectDetailSlot.TempInstance;
        (message.id, message.elementIndex) = (ID, elementIndex_);
        message.BroadCast();
    }
}

public class uHeroDetails_heroSlot : DetailSlot, ILook
{
    Box ILook.Look() => Card();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<HeroDetailInforefresh>(_ => Init(ID));
        Listen<HeroRankUpEventEnd>(_ => Init(ID));
        Listen<SelectDetailSlotOne>(message => SetCheck(message.id == ID));
        Listen<LevelupItemEvent>(message => Redraw(message.HeroId, message.EventType != LevelupItemEventType.HeroLevelupItem_Use));
        // Stars and ranks are kept secret until their show has ended.
        Listen<HeroEvent>(message =>
            Redraw(message.heroId, message.heroEventType is not (HeroEventType.EvolveHero or HeroEventType.RankUpHero))
        );
    }

    private void Redraw(long heroId, bool shows)
    {
        if (shows && heroId == ID) Init(ID);
    }

    public bool Init(long heroId) => Init(HeroOf(heroId));

    public bool Init(Hero? hero)
    {
        if (hero is null) return false;
        ID = hero.HeroId;
        uItemCardFunc.InitHero(heroSlot, hero, false);
        ShowMarks(heroSlot, hero);
        SetUsedState(eUnusableType.Usable);
        SetCheck(HeroLogic.instance.IsExistMaterialHeroList(ID));
        return true;
    }

    public void SetUsedState(eUnusableType type)
    {
        unusable_.SetActive(type != eUnusableType.Usable);
        if (type != eUnusableType.Usable) unusable_text_.text = HeroHelper.GetUnusableText(type) ?? "";
    }

    public void SetNotification() => notification_.SetCheckData(eNotificationType.Hero_AddHeroSlot, ID);
}

public class uSpiritDetail_SpiritSlot : DetailSlot, ILook
{
    Box ILook.Look() => Card();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<SpiritEvent>(_ => Init(ID));
    }

    public bool Init(long spiritId)
    {
        if (Qel.Logics.Spirit.instance.GetSpirit(spiritId) is not { } spirit) return false;
        uSpiritInfos_SpiritSlot.Fill(heroSlot, ID = spiritId, spirit.SpiritUnit, spirit.Evolve, spirit.Rank, spirit.Lock);
        SetCheck(Qel.Logics.Spirit.instance.IsExistMaterialSpiritList(spiritId));
        return true;
    }

    public void SetSelect(long spiritId) => heroSlot.SetSelectEffect(spiritId == ID);

    public void SetNotification() => notification_.SetCheckData(eNotificationType.Hero_AddSpiritSlot, ID);
}

/// <summary>The back of a card that lies face down. A press turns what it lies on.</summary>
public class uHeroDetails_heroSlotBack : QelScenelet, ILook
{
    private const float playTime_ = 0.5f, HalfTurn = 180;

    [Ui] private Button button_;

    private bool isTurning;

    public bool IsOpen { get; set; }
    public Action? CallBack { private get; set; }
    public bool ValidClick { set => button_.Interactable = value; }

    Box ILook.Look() => IconButton("emblem", OnClickButton).Size(96).As(out button_);

    public void OnClickButton()
    {
        if (isTurning) return;
        CallBack?.Invoke();
        StartTask(RotationCard());
    }

    private IEnumerator RotationCard()
    {
        isTurning = true;
        for (float elapsed = 0; elapsed < playTime_;)
        {
            elapsed += QelTime.DeltaTime;
            Transform.Parent!.LocalAngles = new(0, HalfTurn * MathF.Cos(MathF.Min(1, elapsed / playTime_) * MathF.PI / 2), 0);
            yield return null;
        }
        (IsOpen, isTurning) = (true, false);
        FlipSlot.TempInstance.BroadCast();
    }
}
