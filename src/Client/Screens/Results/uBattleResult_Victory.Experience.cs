/*
 * Moves the experience bars of the player and the heroes from their state before the battle to the
 * one after it. Init calls ShowUserInfo, which sets the fields that the bar's callback and
 * UpdateClearReward read; ShowHeroSlots follows later in the victory sequence. A bar's target
 * holds the levels gained as whole rounds and the share of the last level as the fraction.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using UserLevelUp = Qel.Flags.Events.UserLevelUp;

// The bars of the player and his heroes.
public partial class uBattleResult_Victory
{
    private const float CountTime = 0.3333f, UserBarTime = 10;

    // The share from which on a bar is full, and begins its next round.
    private const float Full = 0.9999f;

    /// <summary>
    /// Begins at the level before the battle and goes up by one with each call from the user bar,
    /// so the text follows the bar.
    /// </summary>
    private int userStartLevel;
    private bool atTopLevel, heroLevelUp;

    private void ShowUserInfo(int level, long exp)
    {
        var rise = UserLevelUp.Instance;
        var (endLevel, endExp) = (level, exp + gained.UserExp);
        // A recorded level-up brings its own levels and final experience. Without one the level
        // stays, and the gain is simply added to the old experience.
        if (rise.IsOn()) (level, endLevel, endExp) = (rise.prevLevel, rise.currentLevel, rise.currentExp);
        userStartLevel = level;
        // A table row that needs less than 1 experience marks the top level; a level without a row
        // doesn't count as top.
        atTopLevel = UserLevelTable.GetData((short)level) is { NeedExp: < 1 };
        textUserLevel.text = ResultTexts.Format(Texts.Level, level);
        textUserExp.text = atTopLevel ? ResultTexts.Top : ResultTexts.Exp(0);
        textUserExpAdd.text = atTopLevel ? "" : ResultTexts.BonusExp(gained.UserExp, Drops.GetUserExp);
        if (atTopLevel)
        {
            progresssExp.Value = 1;
            return;
        }
        ContentHelper.CalCulateUserLevelProgress(level, exp, out float startExpRate);
        ContentHelper.CalCulateUserLevelProgress(endLevel, endExp, out float endExpRate);
        progresssExp.SetProgressInterp(EaseType.OutCubic, UserBarTime, null,
            () => textUserLevel.text = ResultTexts.Format(ResultTexts.LevelText, ++userStartLevel));
        // From level 10 to 12 with an end share of 0.4 the target is 2.4. The cap at Full keeps a
        // share of 1 from counting as one more round.
        progresssExp.SetValue(startExpRate, MathF.Min(endExpRate, Full) + endLevel - level);
        if (endLevel > level) QelUISoundPlayer.PlaySound(eUISound.Progress, false);
    }

    /// <summary>
    /// Counts up to the smaller of the gain and the stage's regular amount: with 150 gained and 100
    /// regular it stops at 100. The time is clamped to CountTime, so the last step writes exactly
    /// that amount. At the top level it does nothing, which leaves the text for the top in place.
    /// </summary>
    private IEnumerator UpdateClearReward()
    {
        for (float time = 0; !atTopLevel && time < CountTime;)
        {
            time = MathF.Min(time + QelTime.DeltaTime, CountTime);
            textUserExp.text = ResultTexts.Exp((int)(time / CountTime * Math.Min(gained.UserExp, Drops.GetUserExp)));
            yield return null;
        }
    }

    private void ShowHeroSlots()
    {
        heroLevelUp = false;
        // Ids of 0 are empty places in the party. Without a party the list is empty, and no slot
        // is shown.
        var heroes =
            Party.instance.GetParty(Dungeon.instance.GetDungeonPartyIndex())?.HeroList().Where(static id => id > 0).Reverse().ToList()
            ?? [];
        // Zip ends with the shorter list. A hero without a saved status leaves the slot hidden, as
        // UpdateVictoryScene has set it.
        foreach (var (slot, id) in heroSlots.Zip(heroes))
            if (BattleRewardsSave.instance.HeroesStatusSaved.TryGetValue(id, out var before)) ShowHeroSlot(slot, before);
        if (heroes.Count > 0) QelUISoundPlayer.PlaySound(eUISound.Progress, false);
    }

    private void ShowHeroSlot(uBattleResult_HeroCardSlot slot, HeroStatusSave before)
    {
        if (Hero.instance.GetHero(before.HeroId) is not { } hero) return;
        slot.SceneObject.SetActive(true);
        slot.Init(hero.HeroId);
        slot.SetLevel(before.Level);
        WriteGain(before.Level);
        ContentHelper.CalculateHeroLevelProgress(
            hero.Evolve,
            before.Level,
            hero.Upgrade,
            before.Exp,
            gained.HeroExp,
            out float from,
            out float to
        );
        slot.ProgressExp.SetProgressInterp(EaseType.OutCubic, 1, () =>
        {
            slot.SetLevel(hero.Level);
            WriteGain(hero.Level);
        }, () =>
        {
            slot.SetLevelUpEffect();
            // The slots share this flag, so only the first level-up is heard, however many heroes
            // rise.
            if (!heroLevelUp) QelUISoundPlayer.PlaySound(eUISound.Hero_LevelUp, false);
            heroLevelUp = true;
        });
        // A hero who was at the top already starts and ends at Full, so the bar stands still. One
        // who rises from 38 to a top level of 40 gets the target 2.9999: two rounds and a full
        // bar.
        slot.ProgressExp.SetValue(hero.IsMaxLevel(before.Level) ? Full : from, hero.IsMaxLevel() ? hero.Level - before.Level + Full : to);

        // With 150 gained and 100 regular it writes 100 and "+50"; without a surplus the second
        // text is empty.
        void WriteGain(int level) => (slot.TextExp, slot.TextExpAdd) = hero.IsMaxLevel(level)
            ? (ResultTexts.Top, "")
            : (ResultTexts.Exp(Math.Min(gained.HeroExp, Drops.GetHeroExp)), Bonus());

        string Bonus() => gained.HeroExp > Drops.GetHeroExp ? $"+{Utill.GetNumericString(gained.HeroExp - Drops.GetHeroExp)}" : "";
    }
}
