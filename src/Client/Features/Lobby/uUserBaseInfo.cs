/*
 * Ties the bar's class to its layout template through attributes alone.
 */
using Host;

[Template("uis/kor/lobby/lobbyuserinfo", Frame.Bare)]
[Pending("the bar at the top")]
public class uUserBaseInfo : UIBase;
