/*
 * Claims rewards, opens boxes and summons heroes by sending requests through the seat, each with
 * its price in seconds. The loops read the player's state anew after each request and end when
 * nothing is left to claim or pay for.
 */
using Qel.Shared;
using Server;
using Server.Features;

namespace Qel.Bench.Pacing;

/// <summary>Takes what the game gives, and summons with it. The numbers beside the requests are the seconds that a person needs.</summary>
internal sealed class Collector(Seat seat, Diary diary)
{
    private Player Me => seat.Me;

    public void TakeRewards()
    {
        foreach (bool ownBoard in (bool[])[false, true]) seat.Try(new AttendanceCheckReq { Type = ownBoard }, 5);
        // The ids are copied first, so the loop doesn't depend on the list of chapters staying
        // unchanged while rewards are claimed.
        foreach (int chapter in Me.Chapters.ConvertAll(static record => record.ChapterId))
        {
            // The record is looked up again on each pass, since the next claim is always its
            // completion plus one.
            while (Me.Chapters.Find(record => record.ChapterId == chapter) is { } record && DungeonRules.IsNextReward(record, record.Completion + 1))
                seat.Ask<ChapterCompletionRewardResp>(new ChapterCompletionRewardReq { ChapterId = chapter, Completion = (byte)(record.Completion + 1) }, 5);
        }
        // Asks again after each batch, because a reward may itself complete another achievement;
        // an empty list ends it.
        while (AchievementTable.table_.Values.Where(Me.Record.IsClaimable).Select(static row => row.Index).ToList() is [_, ..] reached)
            seat.Ask<AchievementAllRewardResp>(new AchievementAllRewardReq { TargetList = reached }, 8);
        foreach (var mail in Mailboxes.Waiting(Me)) seat.Try(new MailReceiveReq { Id = mail.Id, SelectRewardId = -1 }, 2);
        foreach (var box in Me.Items.FindAll(static stack => ItemTable.GetData(stack.Id).eSubType is ItemSubType.Gacha or ItemSubType.Package or ItemSubType.HeroLink or ItemSubType.UserLevelBox))
            seat.Try(new ItemUseReq { ItemId = box.Id, ItemCount = box.Count }, 6);
    }

    /// <summary>All that is free, and heroes for tickets and rubies, ten at once where he can.</summary>
    public void Summon()
    {
        // Treasures with the most cards come first, and the smaller ones get what is left.
        foreach (var row in TreasureTable.table_.Values.OrderByDescending(static row => row.Cards()))
        {
            if (row.FreeMax > 0) Draw(row, free: true);
            // A price of zero must stay out: the loop below could then always pay.
            bool isWanted = row.eTreasureType.GivesHeroes() && !row.eTreasureType.IsSealed() && row.NeedCost > 0;
            // A refused draw ends the loop too, even if he could still pay.
            while (isWanted && Me.Count(row.CostType) >= row.NeedCost && Draw(row, free: false)) { }
        }
    }

    private bool Draw(TreasureTable row, bool free)
    {
        if (!seat.Try(new TreasurePurchaseReq { TreasureId = row.Index, Free = free }, 15 + row.Cards())) return false;
        if (row.eTreasureType.GivesHeroes()) diary.Summoned();
        return true;
    }
}
