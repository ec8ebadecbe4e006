/*
 * Declares a window for the start of a guild war battle, marked as pending and with nothing of its
 * own beyond UIBase.
 */
using Host;

[Pending("the start of a guild war battle")]
public class uGuildWar_BattleStartScreen : UIBase;
