using System.Numerics;
using Host;

namespace Rendering;

[Pending("ground that a skill changes")]
public class TerrainChangeManager : QelSingleton<TerrainChangeManager>
{
    [Pending("ground that a skill changes")]
    public void startChange(SceneObject source, Texture? texture, Vector2 tiling, Vector2 splatTiling, float brightness, Color borderColor, float noiseScale,
        float noiseSpeed, float time, float finishTime, float speed, float maxRadius, ZORBattleObject unit) => Pending.Note();
}
