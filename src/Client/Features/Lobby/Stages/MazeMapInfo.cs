/*
 * Keeps the spots of a maze and what is laid on them. Init must run first, because ways and
 * GetSpotTransform look spots up by index. SetLinkFloor lays stones to the spots in LastLinkSpot
 * and starts the task that lights them one after another, round after round. Stones and question
 * models are copies, listed so that Release can destroy them.
 */
using System.Collections;
using System.Numerics;
using Host;

/// <summary>The maze's map: its spots, the fog over it and the lights along the ways.</summary>
public partial class MazeMapInfo : QelScenelet
{
    private const float StepsPerUnit = 2.5f;
    private const float LightPause = 1, LightStep = 0.2f;

    [Set] private Camera mainCamera_ = null!;
    [Set] private SceneObject oroginLinkSpotDecal_ = null!;
    [Set] private Transform spotPosition_ = null!;
    [Set] private SceneObject cloudObj_ = null!;
    [Set] private List<Effect> clouds_ = [];
    [Set] private SceneObject originQuestionModel_ = null!;

    private readonly List<Transform> spotPositions_ = [];
    private readonly List<SceneObject> linkSpots_ = [], QuestionModels_ = [];
    private StepTask? lights;

    public Camera Camera => mainCamera_;

    /// <summary>Spots go by their order in the tree.</summary>
    public void Init()
    {
        if (spotPositions_.Count == 0) AddSpots(spotPosition_);
    }

    /// <summary>
    /// A node comes before its children: A with a child A1, then B, become 0, 1 and 2.
    /// </summary>
    private void AddSpots(Transform node)
    {
        foreach (var child in node.Children)
        {
            spotPositions_.Add(child);
            AddSpots(child);
        }
    }

    /// <param name="cloudType">0 none, 1 thin, 2 thick.</param>
    public void SetCloud(sbyte cloudType)
    {
        cloudObj_.SetActive(cloudType != 0);
        // Type 1 plays only the second cloud, 2 plays both, so clouds_ needs two entries.
        if (cloudType is not (1 or 2)) return;
        if (cloudType == 2) clouds_[0].Play();
        else clouds_[0].Stop();
        clouds_[1].Play();
    }

    public void SetQuestionModel(Transform parent)
    {
        var model = originQuestionModel_.Copy(parent.SceneObject);
        model.SetActive(true);
        QuestionModels_.Add(model);
    }

    /// <summary>Lays the ways that lead on from a spot.</summary>
    public void SetLinkFloor(int index)
    {
        foreach (int spot in Qel.Logics.Maze.instance.LastLinkSpot)
            LayWay(spotPositions_[index], spotPositions_[MazeSpotTable.GetData(spot).SpotPosition].Position);
        // Stopped first, so that two rounds of lights don't run over the same stones.
        lights?.Stop();
        lights = StartTask(CoLinkDecalAction());
    }

    /// <summary>Puts stones between a spot and another point.</summary>
    public void LayWay(Transform from, Vector3 to)
    {
        Vector3 start = from.Position, way = start - to;
        // A way of 4 units along X has 10 steps and gets stones at 0.1 to 0.8 of it. Along Z the
        // 10 become 7, with stones at 1/7 to 5/7. With 2 steps or fewer there are none.
        int steps = (int)(way.Length() * StepsPerUnit);
        // Into the distance everything looks shorter.
        if (MathF.Abs(way.X) < MathF.Abs(way.Z)) steps = (int)(steps * 0.5f) + 2;
        for (int i = 1; i <= steps - 2; i++)
        {
            var decal = oroginLinkSpotDecal_.Copy(from.SceneObject);
            decal.Transform.Position = Vector3.Lerp(start, to, (float)i / steps);
            // CoLinkDecalAction switches the stones on, each at its turn.
            linkSpots_.Add(decal);
        }
    }

    private IEnumerator CoLinkDecalAction()
    {
        while (linkSpots_.Count > 0)
        {
            yield return new WaitSeconds(LightPause);
            // Goes by index because LayWay may add stones during a wait, which would make a
            // foreach throw. Eight stones take 1 + 8 * 0.2 = 2.6 seconds a round.
            for (int i = 0; i < linkSpots_.Count; i++)
            {
                var decal = linkSpots_[i];
                decal.SetActive(true);
                if (decal.GetComponent<MazeFloorDecal>() is { } floor) floor.Show(0);
                yield return new WaitSeconds(LightStep);
            }
        }
    }

    public Transform GetSpotTransform(int index) => spotPositions_[index];

    public void Release()
    {
        // The lights stop before their stones are destroyed, or the task would go on to touch
        // them.
        lights?.Stop();
        lights = null;
        foreach (var made in linkSpots_.Concat(QuestionModels_)) Destroy(made);
        linkSpots_.Clear();
        QuestionModels_.Clear();
        // Effects under the spots go back to the pool instead of being destroyed. The spots
        // themselves stay listed for further use.
        foreach (var effect in spotPosition_.GetComponentsInChildren<ZORGlint>(includeInactive: true))
            Pool.PoolAgent.Despawn(effect.transform, false);
    }
}
