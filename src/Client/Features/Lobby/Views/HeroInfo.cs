using System.Collections;
using Qel.Logics;
using Qel.Shared;

namespace Qel.View.Action;

/// <summary>The details of one of the player's heroes, who stands beside them.</summary>
public class HeroInfo(ViewSystem viewSystem) : HeroStageView(viewSystem, eMainViewType.HeroInfoView, eUIType.lobby_HeroDetails)
{
    private const int NoGear = -1;

    private static readonly eUISound[] sounds =
    [
        eUISound.HeroEvolveUp, eUISound.HeroEvolveUp_Success, eUISound.HeroSkillUp, eUISound.HeroRankUp_Success, eUISound.HeroRankUp_Failed,
        eUISound.HeroCombine, eUISound.HeroCombine_Success, eUISound.HeroTranscend_Success,
    ];

    /// <summary>Whom the view shows, and which of the hero's gears; -1 for none.</summary>
    public class HeroInfoProperty(long heroId, long equipSerial)
    {
        public long heroId_ = heroId;
        public long equipSerial_ = equipSerial;
        public int unitIndex_;
        public int heroBookGroupIndex_;

        /// <summary>The screen for taking the hero apart opens as well.</summary>
        public bool isOpenDisassemble_;
        public System.Action? callback_;

        public HeroInfoProperty(long heroId, bool isDisassemble) : this(heroId, NoGear) => isOpenDisassemble_ = isDisassemble;
        public HeroInfoProperty(long heroId, System.Action? callback) : this(heroId, NoGear) => callback_ = callback;
    }

    /// <summary>The back button of the details.</summary>
    public static void OnExitHeroInfo() => GoBack();

    public override IEnumerator OnEnter(object? data)
    {
        yield return ShowStage();
        foreach (var sound in sounds) QelUISoundPlayer.LoadSound(sound);

        var shown = data as HeroInfoProperty ?? new(0, NoGear);
        uHeroInfos? details = null;
        yield return OpenAndWait<uHeroInfos>(null, opened => details = opened);
        if (details == null) yield break;
        details.Init(shown.heroId_, shown.equipSerial_, shown.callback_);
        if (!shown.isOpenDisassemble_) yield break;
        yield return null;
        UIManager.OpenUI(eUIType.lobby_HeroDisassemble, new SelectedHeroInfo { heroId = details.HeroId });
    }

    public override IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow("EnterHero");
        return base.OnEntered(data);
    }

    public override object? GetDataOnLeave() => uHeroInfos_Disassemble.GetViewProperty() ?? uHeroInfos.GetHeroData();

    public override void OnExit()
    {
        base.OnExit();
        Notification.instance.ClearAddNewUnitList(UnitType.Hero);
    }
}
