/*
 * Gives a spot's screen position through mapInfo_, or a zero vector while there is no map.
 */
using System.Numerics;

public partial class SMazeView
{
    public Vector3 GetSpotScreenPosition(int index) => mapInfo_ == null ? default : mapInfo_.GetSpotScreenPosition(index);
}
