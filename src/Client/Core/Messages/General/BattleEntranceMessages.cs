/*
 * Carries the index of a selected maze spot to whoever listens.
 */
using QelMessenger;

namespace QelNotify;

public class MazeSpotSelect : Messenger<MazeSpotSelect>
{
    public int selectSpotIndex;
}
