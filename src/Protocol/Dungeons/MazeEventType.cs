/*
 * Names the ids of the eight maze exchanges, 2800 to 2815. Each request is even and its answer one
 * higher, so MazeStartReq 2804 is answered by 2805. The numbers have to equal those on the message
 * classes.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class MazeEventType
{
    public const int MazeInfoReq = 2800;
    public const int MazeInfoResp = 2801;
    public const int MazeMatchReq = 2802;
    public const int MazeMatchResp = 2803;
    public const int MazeStartReq = 2804;
    public const int MazeStartResp = 2805;
    public const int MazeEndReq = 2806;
    public const int MazeEndResp = 2807;
    public const int MazeUpdateReq = 2808;
    public const int MazeUpdateResp = 2809;
    public const int MazeNewReq = 2810;
    public const int MazeNewResp = 2811;
    public const int MazeResumeReq = 2812;
    public const int MazeResumeResp = 2813;
    public const int MazeGiveUpReq = 2814;
    public const int MazeGiveUpResp = 2815;
}
