using BattleSystem;
using Qel.Shared;
using QelMessenger;
using QelNotify.Battle;

namespace Qel.GameTrigger;

public sealed class AnimationCondition : GameCondition
{
    public string tag = "";
    public eAniPrefix ani;

    public override bool CheckCondition() => UnitTags.Named(tag).Exists(unit => unit.AnimPlayer.CurrentAniInfo.AniType == ani);
}

/// <summary>Neither won nor lost holds before the battle's end.</summary>
public sealed class BattleWinCondition : GameCondition
{
    public bool checkWin = true;

    public override bool CheckCondition() => BattleGame.Instance is StageBattleGame { IsBattleResultAction: true, BattleInfo: var info }
        && (info.GetHeroSpwanCount() > 0 && info.IsLastRound() && info.IsClearRound()) == checkWin;
}

public sealed class CheckDownloadCondition : GameCondition
{
    public bool isDownload = true;

    public override bool CheckCondition() => (Patch.PatchSystem.Instance is { } patches && patches.IsBundleDownloading()) == isDownload;
}

public sealed class CheckHPCondition : GameCondition
{
    public string tag = "";
    public float hpPercent;

    public override bool CheckCondition() => UnitTags.InSlot(tag).Exists(unit => unit.HP <= hpPercent * unit.MaxHP);
}

/// <summary>Not while the player is on his way out of the view.</summary>
public sealed class CheckMainViewCondition : GameCondition
{
    public eMainViewType viewName;

    public override bool CheckCondition() => Scene.SceneManager.instance is { currentScene.viewSystem: { } views }
        && views.current == viewName && (!views.transaction || views.reserved == viewName);
}

/// <summary>One unit has ended its scripted move.</summary>
public sealed class CheckMoveEndCondition : GameCondition
{
    public string tag = "";

    private ZORBattleObject? battleObj;
    private bool moveEnd;

    public override void Init() => UnitMoveTriggerEnd.Regist(OnMoveEnd);

    public override bool CheckCondition()
    {
        if (battleObj != null) return moveEnd;
        var units = UnitTags.Named(tag);
        if (units.Count != 1)
            QelDebug.LogError(
                (
                    units.Count == 0
                        ? "Tag로 유닛을 찾을 수 없습니다. [UnitList Count 0] Tag : "
                        : "너무 많은 유닛을 한 번에 체크할 수 없습니다. Tag : "
                ) + tag
            );
        else if (UnitTags.IsAlive(units[0]) && units[0].BattleActor.Vehicle.Enable)
            battleObj = units[0];
        return battleObj == null;
    }

    public override void Release()
    {
        UnitMoveTriggerEnd.UnRegist(OnMoveEnd);
        (battleObj, moveEnd) = (null, false);
    }

    private void OnMoveEnd(IMessenger message) =>
        moveEnd |= battleObj != null && ((UnitMoveTriggerEnd)message).obj == battleObj.BattleActor;
}

/// <summary>Whether the player can do what a lesson on growing shows, or has done it.</summary>
public sealed class LessonNeedCondition : GameCondition
{
    public enum Need { SkillStone, SpareHero, Gear, Egg, Sprite, RaisedSkill, WornGear }

    public Need need;

    private static List<Objects.Hero> Heroes => Logics.Hero.instance.SortedHeroes;
    private static Objects.Hero? Sprite => Heroes.Find(static hero => hero.BattleType.IsLevelUpMaterial());

    /// <summary>With whom a lesson opens the details. Who is sealed can learn nothing.</summary>
    private static Objects.Hero? Pupil => Heroes.MaxBy(static hero => hero.GetBattlePoint()) is { Seal: false } first ? first : null;

    public override bool CheckCondition() => need switch
    {
        Need.SkillStone => Pupil != null && Logics.Item.instance.CheckHaveItems(uHeroInfos_SkillSlot.CostsAt(SkillPlaces.Active, 1)) == 0,
        Need.SpareHero => Logics.Hero.instance.GetUnSealHeroList().DistinctBy(static hero => hero.HeroUnit).Count()
            > GameConsts.MaxPartyMembers,
        Need.Gear => Pupil is { } wearer && AutoEquip.Choose(wearer).Count > 0,
        Need.Egg => ItemRow.Owned(ItemCode.SpriteEgg) > 0 && Sprite == null,
        Need.Sprite => Sprite is { } sprite && Pupil is { } grower && !grower.IsMaxLevel() && ItemRow.Owned(ItemCode.Gold)
            >= GrowthRules.Worth(grower.BattleType, [(sprite.BattleType, sprite.Evolve, sprite.Exp)]).Gold,
        Need.RaisedSkill => Heroes.Exists(
            static hero => hero.Skills is { Active.Level: > 1 } or { Active2.Level: > 1 } or { Ultimate.Level: > 1 }),
        _ => Heroes.Exists(static hero => hero.GetEquiped()),
    };
}

public sealed class DungeonClearCondition : GameCondition
{
    public int dungeonIndex;
    public bool checkClear = true;

    public override bool CheckCondition() => Logics.Dungeon.instance.GetDungeonRecord(dungeonIndex) is { Clearance: > 0 } == checkClear;
}

public sealed class DungeonIndexCondition : GameCondition
{
    public int dungeonIndex;

    public override bool CheckCondition() => Logics.Dungeon.instance.BattleDungeonIndex == dungeonIndex;
}

public sealed class DungeonRecordExistCondition : GameCondition
{
    public int dungeonIndex;
    public bool checkExist = true, checkNowDungeonIndex;

    public override bool CheckCondition() =>
        Logics.Dungeon.instance.GetDungeonRecord(checkNowDungeonIndex ? Logics.Dungeon.instance.BattleDungeonIndex : dungeonIndex) != null
        == checkExist;
}

public sealed class GameStepCondition : GameCondition
{
    /// <summary>One of <see cref="BattleSystem.Actions.Game.IDs"/>.</summary>
    public int actionID;

    public override bool CheckCondition() => BattleGame.Instance != null && BattleGame.Instance.Machine.IsInAction(actionID);
}

/// <summary>What no action has set is 0.</summary>
public sealed class ParameterCondition : GameCondition
{
    public string key = "";
    public int value;

    public override bool CheckCondition() => (Pack.GetTriggerData(key) as int? ?? 0) == value;
}

public sealed class RoundCondition : GameCondition
{
    /// <summary>From 0; -1 is the last, whichever that is.</summary>
    public int roundIndex;

    public override bool CheckCondition() =>
        BattleGame.Instance != null
        && BattleGame.Instance.BattleInfo is var info
        && (roundIndex < 0 ? info.IsLastRound() : info.roundIdx == roundIndex);
}

public sealed class UIOpenCondition : GameCondition
{
    public eUIType uiName = eUIType.max;
    public bool isOpen = true;

    public override bool CheckCondition() => UIManager.GetUI(uiName) is { IsOpen: true } == isOpen;
}

public sealed class TutorialStepCondition : GameCondition
{
    public TutorialType tutorialType;
    public int step;

    public override bool CheckCondition() => Logics.Tutorial.instance.GetStep(tutorialType) == step;
}
