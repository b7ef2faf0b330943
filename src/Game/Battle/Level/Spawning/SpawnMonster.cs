/*
 * Launch waits out the pause, OnWaveDurationOver refills the wave and starts it, and each birth
 * arms the next through Hatch. When a wave can hatch no more, Hatch calls Launch again. With two
 * waves, _wavesLeft goes from 2 to 1 to 0 as they start, and the third Launch does nothing.
 */
using Scheduler;

namespace SpawnRuntime;

/// <summary>Sends the waves of one spawn rule, each after a pause.</summary>
public sealed class SpawnMonster(SpawnData data, Action<Spawn> onBirth, SpawnAdaptor nests) : Spawn(data, onBirth, nests)
{
    private readonly List<int> _derivants = [.. data.Derivants];
    private int _wavesLeft = data.WaveCount;

    public override void Launch()
    {
        if (_wavesLeft > 0)
        {
            Running.Dispose();
            Running.After(SpawnData.WaveDurationMillisecondTime, OnWaveDurationOver, TimeType.UpdateTimeConsiderPause);
        }
    }

    public override void Reset()
    {
        base.Reset();
        _derivants.Clear();
        _derivants.AddRange(SpawnData.Derivants);
        _wavesLeft = SpawnData.WaveCount;
    }

    /// <summary>
    /// Remaining is also 0 in the pause between two waves, so the waves have to be checked as well.
    /// </summary>
    public override bool HasFinished() => Remaining == 0 && _wavesLeft < 1;

    public override int GetDerivant()
    {
        var index = SpawnData.Way == SpawnWay.Sequence ? 0 : Rng.Range(0, _derivants.Count);
        var id = _derivants[index];
        _derivants.RemoveAt(index);
        return id;
    }

    protected override bool CanHatch() => base.CanHatch() && _derivants.Count > 0;

    protected override void Hatch()
    {
        if (CanHatch())
        {
            base.Hatch();
            return;
        }

        Launch();
    }

    private void OnWaveDurationOver()
    {
        // Reset restores the full wave count too, so the current one is kept across it; otherwise
        // the waves would never run out.
        var wavesLeft = _wavesLeft;
        Reset();
        _wavesLeft = wavesLeft - 1;
        base.Launch();
    }
}
