using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

/// <summary>Heroes are chosen here to become skill stones and potential; the view that follows sends the request.</summary>
[Template("uis/kor/lobby/lobby_herodisassemble"), Window(eUIType.lobby_HeroDisassemble, UILoadInfo.ParamFlag.main)]
public partial class uHeroInfos_Disassemble : PickingScreen, ILook
{
    private const int MaxSlotCount = GrowthRules.MostDisassembled;
    private const int HintText = 2006, FullText = 1460, Question = 1051006, RareQuestion = 1051013;
    private const float fxTimeAfterLast_ = 1.5f;
    private const string Hall = "goldenstage";
    private const float PickerWidth = 576, StoneSize = 2.4f, StoneRise = 0.42f, MostLarger = 1.14f;
    private const float TrayWidth = 640, TrayPad = 11, StoneFeet = 44, StoneDistance = 6.4f, StoneEye = 0.66f;
    private const float SumHeight = 80, Apart = 6, AboveYield = 4, YieldWidth = 250, CardSize = 78, AloneSize = 92, MostTrayHeight = 420;

    /// <summary>In how many columns and lines the chosen heroes stand.</summary>
    private const int InLine = 7, MostInLine = 9, Lines = 2;

    private const float TrayHeight =
        Lines * (CardSize + AboveYield + uHeroInfos_DisassembleSlot.Foot + Apart) + SumHeight + 2 * TrayPad;

    /// <summary>Heroes who stand side by side and give the same: the first and how many, their line, and the columns that are theirs.
    /// </summary>
    private readonly record struct Group(int First, int Count, int Line, int Column, int Columns);

    private static readonly Color stoneLight = Color.Hex("7CC4FF");

    [Ui] private uHeroInfos_DisassembleSlot[] slots_;
    [Ui] private QelText materialDesc_;
    [Ui] private ItemAmount skillStoneCount_, heroPotentialCount_;
    [Ui] private YieldSum stoneSum_, potentialSum_;
    [Ui] private PageBackdrop hall_;
    [Ui] private SceneObject tray_;
    private bool tellsYields;

    protected override string Heading => Texts.TakeApart.zorSystemString();
    protected override int HelpIndex => 80;
    protected override bool? Descending => true;

    /// <summary>What brings the open screen back later.</summary>
    public static Qel.View.Action.HeroInfo.HeroInfoProperty? GetViewProperty() =>
        UIManager.GetUI(eUIType.lobby_HeroDisassemble) is var screen && screen != null && screen.IsOpen
            ? new(0, isDisassemble: true)
            : null;

    // What all this is for is the largest thing on the stage, and below it are those who are to bring it.
    Box ILook.Look() => HeroPage.Beside(
        out hall_,
        PickerWidth,
        Column(
            Row(
                Row(Label("uDisassemble_Result_Material.held").Edged(), Widget(out skillStoneCount_), Widget(out heroPotentialCount_))
                    .On("pill").Pad(16, 4).Hug(),
                Space()
            ),
            Layers(Value(out materialDesc_).Center().Edged()).Grow(),
            Column(
                    Place(Several(out slots_, MaxSlotCount)).Grow(),
                    Row(
                            Widget(out stoneSum_).Grow(),
                            Widget(out potentialSum_).Grow(),
                            IconButton("info", OnTellYields).Neutral().Size(40)
                        )
                        .Gap(8)
                        .Height(SumHeight)
                )
                .Flush()
                .OnTip()
                .Pad(TrayPad)
                .As(out tray_)
                .Enlarging(TrayWidth, TrayHeight, MostLarger),
            Row(
                Button(OnOpenFilter, "PickingScreen.chooseAll").Neutral(),
                StepButton(OnDisassemble, Texts.TakeApart).Danger().Grow()
            )
        ),
        Widget(out materialHeroInventory_).InLightTheme());

    public override void OnShowUI()
    {
        base.OnShowUI();
        hall_.Cover(eUIType.lobby_HeroDetails);
        // The stone hovers free, with the floor before it.
        hall_.Leave(new(-PickerWidth / 2 - 4, StoneFeet), Vector2.One, StoneDistance, StoneEye);
        materialDesc_.text = HintText.With(MaxSlotCount);
        TellYields(true);
        Listen<HeroInfos_Disassemble_Finish>(_ => StartOver());
        StartOver();
    }

    /// <summary>The chosen tell what each of them may give, and how likely, or only stand there.</summary>
    public void OnTellYields() => TellYields(!tellsYields);

    private void TellYields(bool isOn)
    {
        tellsYields = isOn;
        Arrange();
    }

    private void Arrange()
    {
        int count = Math.Min(Chosen.Count, slots_.Length);
        if (count == 0) return;
        if (tellsYields) ArrangeGroups(count);
        else ArrangeLines(count);
    }

    private void ArrangeLines(int count)
    {
        int lines = count > InLine ? Lines : 1, inLine = (count + lines - 1) / lines;
        const float Width = TrayWidth - 2 * TrayPad;
        float pitch = MathF.Min(AloneSize + Apart, (Width + Apart) / inLine);
        for (int i = 0; i < count; i++)
        {
            int line = i / inLine, here = Math.Min(inLine, count - line * inLine);
            float first = (Width + Apart - here * pitch) / 2;
            slots_[i].SceneObject.Rect.Hold(Alignment.UpperLeft, first + i % inLine * pitch, -line * pitch, pitch - Apart, pitch - Apart);
            slots_[i].Stand(pitch - Apart, 0, 0);
        }
        tray_.Rect.SizeDelta = new(TrayWidth, lines * pitch + SumHeight + 2 * TrayPad);
    }

    /// <summary>Heroes who give the same stand in a line of their own, with what each of them gives below them, as long as there are lines.
    /// </summary>
    private void ArrangeGroups(int count)
    {
        var groups = FindGroups(count, out int columns);
        const float Width = TrayWidth - 2 * TrayPad;
        float step = (Width + Apart) / columns, foot = AboveYield + uHeroInfos_DisassembleSlot.Foot;
        int lines = groups[^1].Line + 1;
        float room = (MostTrayHeight - SumHeight - 2 * TrayPad) / lines - foot - Apart;
        float pitch = MathF.Min(MathF.Min(CardSize, room) + Apart, groups.Min(group => group.Columns * step / group.Count));
        float size = pitch - Apart, line = pitch + foot;
        foreach (var group in groups)
        {
            float from = group.Column * step, width = group.Columns * step - Apart;
            float cards = group.Count * pitch - Apart, first = from + (width - cards) / 2;
            for (int i = 0; i < group.Count; i++)
            {
                var slot = slots_[group.First + i];
                slot.SceneObject.Rect.Hold(Alignment.UpperLeft, first + i * pitch, -group.Line * line, size, size + foot);
                slot.Stand(size, i == 0 ? width : 0, from - first);
            }
        }
        tray_.Rect.SizeDelta = new(TrayWidth, lines * line + SumHeight + 2 * TrayPad);
    }

    private List<Group> FindGroups(int count, out int columns)
    {
        List<Group> groups = [];
        foreach (bool isShared in (ReadOnlySpan<bool>)[false, true])
            for (columns = InLine; columns <= MostInLine; columns++)
            {
                groups = Divide(count, columns, isShared);
                if (groups[^1].Line < Lines) return groups;
            }
        columns = MostInLine;
        return groups;
    }

    /// <param name="isShared">Small groups stand side by side.</param>
    private List<Group> Divide(int count, int columns, bool isShared)
    {
        var groups = new List<Group>();
        int least = isShared ? (int)MathF.Ceiling(YieldWidth * columns / TrayWidth) : columns, line = 0, column = 0;
        for (int first = 0, next; first < count; first = next)
        {
            next = first + 1;
            while (next < count && next - first < columns && slots_[next].Yield == slots_[first].Yield) next++;
            int taken = Math.Max(least, next - first);
            if (column + taken > columns) (line, column) = (line + 1, 0);
            groups.Add(new(first, next - first, line, column, taken));
            column += taken;
        }
        return groups;
    }

    protected override void ListCandidates() => materialHeroInventory_.RefreshHeroes();

    protected override void RefreshSlots()
    {
        long[] heroes = [.. Chosen.GroupBy(uHeroInfos_DisassembleSlot.YieldOf).SelectMany(static alike => alike)];
        foreach (var (place, slot) in slots_.Index()) slot.SceneObject.SetActive(slot.Init(place, heroes.ElementAtOrDefault(place)));
        Arrange();
        tray_.SetActive(Chosen.Count > 0);
        materialDesc_.SceneObject.SetActive(Chosen.Count == 0);
        if (Chosen.Count == 0) hall_.ShowDais(Hall);
        else hall_.ShowThing("goods_one_rune", StoneSize, StoneRise, stoneLight, hall: Hall, shine: "xcrystalglow");
        SetCost();
    }

    protected override void SetCost()
    {
        skillStoneCount_.Show(ItemCode.SkillStone, Utill.GetNumericString(GrowthCards.Held(ItemCode.SkillStone)));
        heroPotentialCount_.Show(ItemCode.HeroPotential, Utill.GetNumericString(GrowthCards.Held(ItemCode.HeroPotential)));
        ShowSum(stoneSum_, ItemCode.SkillStone, HeroHelper.GetHeroDisassembleResult);
        ShowSum(potentialSum_, ItemCode.HeroPotential, HeroHelper.GetHeroDisassembleGainHeroPotential);
        price_.Show(eResrouceType.Gold, 0);
        button_.Interactable = Chosen.Count > 0;
    }

    protected override void Pick(Hero hero)
    {
        if (Chosen.Count >= MaxSlotCount) Dialog.Note(FullText);
        else Offer(hero);
    }

    public void OnAutoRegistMaterialHeroSlot(long heroId)
    {
        if (!HeroHelper.IsUnusable(heroId)) Add(heroId);
    }

    public void OnOpenFilter() =>
        materialHeroInventory_.OpenFilter(HeroFilter.HeroDisassembleMaterialFilterKey_, OnAutoRegistMaterialHeroSlot, MaxSlotCount);
    public void OnDisassemble() =>
        Dialog.Ask(LastQuestion(Question, RareQuestion), () => StartTask(CoDisassemble()), confirm: Texts.TakeApart);

    private delegate int Yield(long heroId, out float rate);

    /// <summary>What all who are chosen give together: what is certain, and what it may be with luck.</summary>
    private static void ShowSum(YieldSum sum, int item, Yield yieldOf)
    {
        int least = 0, most = 0;
        var chances = new HashSet<float>();
        foreach (long hero in Chosen)
        {
            int amount = yieldOf(hero, out float rate);
            if (rate <= 0) continue;
            most += amount;
            if (rate >= 1) least += amount;
            chances.Add(rate);
        }
        sum.Show(item, least, most, chances.Count == 1 ? chances.Single() : 0);
    }

    private IEnumerator CoDisassemble()
    {
        var info = new DisassembleResultInfo();
        info.SetInfo(Chosen, 0);
        Logic.ClearMaterialHeroList();
        button_.Interactable = false;
        UIBlocking.On(false);
        try
        {
            for (int place = 0; place < info.HeroList.Count; place++)
            {
                ShowHeroDisassembleSlotEffect.TempInstance.slotIndex = place;
                ShowHeroDisassembleSlotEffect.TempInstance.BroadCast();
            }
            QelUISoundPlayer.PlaySound(eUISound.HeroDisassemble_SlotEffect, false);
            yield return new WaitForSecondsQelTime(fxTimeAfterLast_);
        }
        finally
        {
            UIBlocking.Off();
        }
        Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.DisassembleResultView, info);
    }
}
