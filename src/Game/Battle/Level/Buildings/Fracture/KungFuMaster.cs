namespace Game.Battle;

/// <summary>Decides the blows that a hit deals a house: one at once, or a quick series after a heavy or a killing hit.</summary>
/// <param name="strike">Deals a blow at a point given in shares of the walls.</param>
public sealed class KungFuMaster(Fracture2DConfiguration config, IReadOnlyList<Technique> techniques, Action<Vector2> strike)
{
    private const float DoubleSeriesFrom = 0.9f;

    private int _blowsLeft;
    private double _lastBlow;

    /// <param name="weight">The share of the house's full strength that the hit takes.</param>
    /// <param name="residue">The share that was left before it.</param>
    public void Drunken(float weight, float residue)
    {
        if (!DoChechPunch(weight, residue))
        {
            strike(RandomPointIn(config.BlowRange));
        }
    }

    public void Update()
    {
        if (_blowsLeft > 0 && Time.Now - _lastBlow >= config.Interval)
        {
            _blowsLeft--;
            _lastBlow = Time.Now;
            strike(RandomPointIn(RockPaper()?.Range ?? config.BlowRange));
        }
    }

    public void Reset() => _blowsLeft = 0;

    // Whether a series follows; any hit that starts none ends the one that is running.
    private bool DoChechPunch(float weight, float residue)
    {
        var isKilling = residue - weight <= config.ResidueCriticalPoint && weight > 0 && residue <= weight;
        var isHeavy = weight > config.CriticalPoint;
        _blowsLeft = isHeavy ? config.Count * (weight >= DoubleSeriesFrom ? 2 : 1) : isKilling ? config.ResidueCount : 0;
        _lastBlow = Time.Now;
        return isKilling || isHeavy;
    }

    private static Vector2 RandomPointIn(float[] range) => Vector2.Clamp(
        new Vector2(Rng.Cosmetic.Range(range[0], range[2]), Rng.Cosmetic.Range(range[1], range[3])), Vector2.Zero, Vector2.One);

    private Technique? RockPaper()
    {
        var roll = Rng.Cosmetic.Next(techniques.Sum(technique => technique.Proportion));
        return techniques.FirstOrDefault(technique => (roll -= technique.Proportion) < 0);
    }
}
