using System.Collections;
using Host;
using Qel;
using Qel.Shared;
using QelNotify;
using static Kit;
using HeroLogic = Qel.Logics.Hero;

/// <summary>Sends a disassembly and shows what each hero has left. The heroes stay until the show ends, for their cards.</summary>
[Template("uis/kor/lobby/result_disassemble"), Window(eUIType.lobby_HeroDisassembleResult)]
public partial class uDisassemble_Direction : UIBase, ILook
{
    private const int MaxSlotCount = GrowthRules.MostDisassembled, RowLength = MaxSlotCount / 2, FailedText = 50_013_000;
    private const float StonesTime = 1.5f, PotentialTime = 2, LightSize = 1250, RibbonHeight = 64, BelowRibbon = 48;

    [Ui] private uDisassemble_ResultSlot[] layout1MaterialSlotList_, layout2MaterialSlotList_;
    [Ui] private SceneObject skipBtn_, sum_;
    [Ui] private LargeAmount stoneSum_, potentialSum_;
    private DisassembleResultInfo info = new();

    /// <summary>The answer, until it is applied.</summary>
    private HeroDisassemblyResp? listResponse_;

    Box ILook.Look() =>
        GrowthStage.In(
            ResultHeading.Won("uDisassemble_Result_Material.title").Height(RibbonHeight),
            new Box("room").Height(BelowRibbon),
            Layers(
                    Place(Radiance.At(0, 0, LightSize)),
                    Column(
                        Space(),
                        Row(Several(out layout1MaterialSlotList_, RowLength)).Center(),
                        Row(Several(out layout2MaterialSlotList_, RowLength)).Center(),
                        Space()
                    )
                )
                .Grow(),
            Row(
                    Space(),
                    Row(Label("sum").Sized(Letters.Large).Edged(), Widget(out stoneSum_), Widget(out potentialSum_))
                        .Loose()
                        .Center()
                        .On("tooltip")
                        .Pad(24, 4)
                        .Hug()
                        .As(out sum_),
                    Row(Button(OnSkip, "GrowthStage.skip").Neutral().As(out skipBtn_)).Right().Grow()
                )
                .Height(60)
        );

    public override IEnumerator OnOpenUI(object? param)
    {
        info = param as DisassembleResultInfo ?? new();
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        skipBtn_.SetActive(false);
        Deal([]);
        if (info.HeroList.Count > 0) HeroLogic.instance.RequestDisassembleHero([.. info.HeroList.Take(MaxSlotCount)], SetResult);
        info.HeroList.Clear();
    }

    public override void OnHideUI()
    {
        StopAllTasks();
        Apply();
        base.OnHideUI();
    }

    public override void OnDestroyUI() => Apply();

    public override eUIBackProcess OnProcessBackButton()
    {
        OnSkip();
        return eUIBackProcess.done;
    }

    public void OnSkip()
    {
        if (listResponse_?.ResultList is not { } results) return;
        Apply();
        UIManager.OpenUI(
            eUIType.lobby_HeroDisassemble_MaterialResult,
            new uDisassemble_Result_Material.Param(
                info.SelectedHeroId,
                results.Sum(static result => Gain(result, ItemCode.SkillStone)),
                results.Sum(static result => Gain(result, ItemCode.HeroPotential))
            )
        );
        UIManager.CloseUI(this);
    }

    private void SetResult(HeroDisassemblyResp? answer)
    {
        listResponse_ = answer;
        if (this == null || !IsShow) Apply();
        else if (answer is { Result: true, ResultList: { } results }) StartTask(CoShowDirection(results));
        else
        {
            Apply();
            Dialog.Tell(FailedText, static () => Qel.Scene.SceneManager.instance!.ChangePriviousView(null));
        }
    }

    private void Apply()
    {
        if (listResponse_ is not { } answer) return;
        listResponse_ = null;
        HeroLogic.instance.ResponseDisassembleHero(answer);
        HeroInfos_Disassemble_Finish.TempInstance.BroadCast();
    }

    private IEnumerator CoShowDirection(List<HeroDisassembleResult> results)
    {
        var cards = Deal(results);
        skipBtn_.SetActive(true);
        yield return new WaitForSecondsQelTime(StonesTime);
        if (results.Exists(static result => Gain(result, ItemCode.HeroPotential) > 0))
        {
            foreach (var card in cards) card.ShowHeroPotentialEffect();
            yield return new WaitForSecondsQelTime(uDisassemble_ResultSlot.BurnTime);
            potentialSum_.Show(ItemCode.HeroPotential, results.Sum(static result => Gain(result, ItemCode.HeroPotential)));
            yield return new WaitForSecondsQelTime(PotentialTime - uDisassemble_ResultSlot.BurnTime);
        }
        QelUISoundPlayer.PlaySound(eUISound.HeroDisassemble_Result, false);
        OnSkip();
    }

    /// <summary>From three on the cards stand in two rows.</summary>
    private uDisassemble_ResultSlot[] Deal(List<HeroDisassembleResult> results)
    {
        int lower = results.Count < 3 ? 0 : results.Count / 2;
        uDisassemble_ResultSlot[] used = [.. layout1MaterialSlotList_.Take(results.Count - lower), .. layout2MaterialSlotList_.Take(lower)];
        foreach (var card in layout1MaterialSlotList_.Concat(layout2MaterialSlotList_)) card.SceneObject.SetActive(used.Contains(card));
        sum_.SetActive(results.Count > 1);
        stoneSum_.Show(ItemCode.SkillStone, results.Sum(static result => Gain(result, ItemCode.SkillStone)));
        // Nobody knows yet what of their potential remains.
        potentialSum_.Show(ItemCode.HeroPotential, 0);
        foreach (var (card, result) in used.Zip(results))
            card.Init(result.HeroId, Gain(result, ItemCode.SkillStone), Gain(result, ItemCode.HeroPotential));
        return used;
    }

    private static int Gain(HeroDisassembleResult result, int item) =>
        result.Items?.Where(reward => reward.Id == item).Sum(static reward => reward.Count) ?? 0;
}
