/*
 * Shows the insignia of a military rank, with a count beside it or dimmed when lost.
 * SetInsigniaIcon looks up the rank's row and keeps it, and OnClick takes the tooltip's texts from
 * that row, so a click before it is set, or for a rank without a row, does nothing. ShowRow keeps
 * a pool of icons for one post.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The insignia of one rank; a click tells what it is.</summary>
[Template("uis/kor/lobby/guildwar_insigniaicon")]
public class uGuildWar_InsigniaIcon : uFrameBase, ILook
{
    /// <summary>
    /// Any negative count hides the number; NoCount is the one to pass for that.
    /// </summary>
    public const int Kinds = (int)InsigniaType.Count, NoCount = -1;

    private const string UnknownIcon = "Guildwar_Insignia_1";
    private const float Dimmed = 0.1f;

    [Ui] private Image icon_;
    [Ui] private QelText count_;
    private GuildWarBattleTable? guildWarBattleTable_;

    Box ILook.Look() => Row(Picture(out icon_, "medal", 34), Value(out count_)).Flush().Hug().OnClick(OnClick);

    /// <summary>What a post began with, in a row; those that it has lost are dimmed.</summary>
    public static void ShowRow(List<uGuildWar_InsigniaIcon> icons, Transform row, GuildWar.MemberInfo member)
    {
        while (icons.Count < member.insigniaTotCount) icons.Add(UIManager.CreateUIObject<uGuildWar_InsigniaIcon>(row)!);
        // With 2 in total and 1 left, the first icon is bright and the second dimmed. Icons left
        // over from a member who had more are hidden, not removed, for later use.
        foreach (var (i, icon) in icons.Index())
        {
            if (i < member.insigniaTotCount) icon.Init(member.militaryType, i < member.insigniaCount, NoCount);
            else icon.Hide();
        }
    }

    public void SetInsigniaIcon(MilitaryType rank)
    {
        // Someone without a rank is shown with the leader's insignia.
        if (rank == MilitaryType.None) rank = MilitaryType.Leader;
        guildWarBattleTable_ = GuildWarBattleTable.table_.Values.FirstOrDefault(post => post.eMilitaryType == rank);
        QelIcon?.At("item").Get(guildWarBattleTable_?.InsigniaIcon ?? UnknownIcon, UnknownIcon, icon_);
    }

    public void Init(MilitaryType rank, int count)
    {
        SetInsigniaIcon(rank);
        if (count_.ShowIf(count >= 0)) count_.text = $"{count}";
    }

    public void Init(MilitaryType rank, bool enabled, int count)
    {
        Init(rank, count);
        icon_.Color = icon_.Color with { A = enabled ? 1 : Dimmed };
        // Needed because ShowRow may have hidden this icon for an earlier member.
        Show();
    }

    public void OnClick()
    {
        if (guildWarBattleTable_ is not { } post) return;
        uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.SimpleInfoDark,
            post.InsigniaName.zorLevelString(), post.InsigniaDesc.zorLevelString()), false);
    }
}
