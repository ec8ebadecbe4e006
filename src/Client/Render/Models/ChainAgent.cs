using System.Numerics;
using Host;

namespace Rendering;

/// <summary>Draws lines from a caster to those whom he hits, and goes with its object some time after all have arrived.</summary>
public sealed class ChainAgent : QelScenelet
{
    [Set] public ChainEffect.ChainType typeChain_;
    [Set] public eModelBone StartBone_ = eModelBone.Bip001_L_Hand;
    [Set] public int chainCount = 5;

    private readonly List<ChainEffect> listChain_ = [];
    private float lifeTime_ = float.PositiveInfinity;

    /// <param name="modifyTime">How long a line takes to come back, or the pause between two strokes of lightning.</param>
    public void RunChain(
        float chainWidth,
        float arriveTime,
        float lifeTime,
        float modifyTime,
        ModelData modelActor,
        Transform?[] transHitactors,
        Color colorChain,
        float lightIntensity
    )
    {
        lifeTime_ = lifeTime;
        bool strikes = typeChain_ is ChainEffect.ChainType.Lightning or ChainEffect.ChainType.LightningBolt;
        var from = modelActor[StartBone_];
        foreach (var target in transHitactors)
        {
            if (target == null || listChain_.Count == chainCount) continue;
            var link = new SceneObject($"fx_chain_{Name}{listChain_.Count}", gameObject) { Layer = gameObject.Layer };
            var line = link.AddComponent<LineRenderer>();
            (line.Width, line.Tint) = (chainWidth, colorChain with { A = colorChain.A * Math.Clamp(lightIntensity, 0.5f, 1) });
            var effect = link.AddComponent<ChainEffect>();
            effect.SetChainData(typeChain_, from, target, arriveTime, strikes ? (arriveTime + modifyTime) * listChain_.Count : modifyTime);
            listChain_.Add(effect);
            if (typeChain_ == ChainEffect.ChainType.Lightning) from = target;
        }
    }

    protected override void OnFrame()
    {
        if (!listChain_.Exists(static link => link.IsRun) && (lifeTime_ -= Clock.Delta) < 0) Destroy(gameObject);
    }
}

/// <summary>One line of a chain.</summary>
public sealed class ChainEffect : Component
{
    public enum ChainType { Arrive, Return, Lightning, LightningBolt }

    private const float BoltHeight = 5, Jag = 0.05f;
    private const int Corners = 6, FlickersASecond = 20;

    private ChainType typeChain;
    private Transform transActor = null!, transReactor = null!;
    private float arriveTime, modifyTime, time;

    public bool IsRun { get; private set; }

    private bool Strikes => typeChain is ChainType.Lightning or ChainType.LightningBolt;

    /// <param name="modify">How long it takes to come back; lightning waits so long before it strikes.</param>
    public void SetChainData(ChainType type, Transform from, Transform to, float arrive, float modify) =>
        (typeChain, transActor, transReactor, arriveTime, modifyTime, time, IsRun) = (type, from, to, arrive, modify, 0, true);

    protected override void OnLateFrame()
    {
        time += Clock.Delta;
        var points = GetComponent<LineRenderer>()!.Points;
        points.Clear();
        IsRun =
            transActor != null
            && transReactor != null
            && time < (typeChain == ChainType.Return ? arriveTime + modifyTime : MathF.Max(arriveTime, Strikes ? modifyTime : 0));
        if (transActor == null || transReactor == null || Strikes && time <= modifyTime) return;
        var to = transReactor.Position;
        var from = typeChain == ChainType.LightningBolt ? to + transReactor.Up * BoltHeight : transActor.Position;
        float reach =
            time < arriveTime ? time / arriveTime
            : typeChain != ChainType.Return ? 1
            : IsRun ? 1 - (time - arriveTime) / modifyTime
            : 0;
        int pieces = Strikes ? Corners : 1, flicker = (int)(time * FlickersASecond);
        for (int i = 0; i <= pieces; i++)
        {
            var aside =
                i == 0 || i == pieces
                    ? default
                    : new Vector3(MathF.Sin(flicker * 5.1f + i * 7.3f), MathF.Sin(flicker * 3.7f + i * 11.9f), 0);
            points.Add(Vector3.Lerp(from, to, reach * i / pieces) + aside * (Jag * Vector3.Distance(from, to)));
        }
    }
}
