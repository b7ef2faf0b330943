/*
 * Simulates a string with a delay line whose length sets the pitch. The constructor fills the line
 * with the burst, and Fill reads it round and round, writing back a softened, slightly weaker
 * copy. The pitch passed to Fill has no effect.
 */
namespace Packer.Sounds;

/// <summary>A plucked string: a short burst that runs round a delay line and loses its edge.</summary>
internal sealed class PluckSource : Source
{
    private readonly float[] _line;
    private readonly float _loss, _soft, _tune;
    private float _last, _in, _out;
    private int _at;

    public PluckSource(double hz, double ring, double bright, SeededRandom random)
    {
        _soft = (float)(0.5 - 0.45 * bright);
        var delay = Stereo.Rate / hz - _soft;
        _line = new float[(int)(delay - 0.3)];
        // The line holds whole samples only, so an all-pass filter adds the remaining 0.3 to 1.3
        // samples of delay that keep the note in tune.
        _tune = (float)((1 - delay + _line.Length) / (1 + delay - _line.Length));
        // After hz * ring rounds, which take ring seconds, the level is down by 60 dB.
        _loss = (float)Math.Pow(10, -3 / (hz * ring));
        for (var n = 1; n <= Math.Min(40, _line.Length / 3); n++)     // equally loud on every note, as white noise would not be
        {
            double loud = Math.Sin(Math.PI * n * 0.21) / Math.Pow(n, 1.5 - bright), phase = random.Next();
            for (var i = 0; i < _line.Length; i++)
            {
                _line[i] += (float)loud * Wave.Sine[(int)(((double)n * i / _line.Length + phase) % 1 * Wave.Size)];
            }
        }
    }

    public override void Fill(Span<float> to, double hz, double time)
    {
        for (var i = 0; i < to.Length; i++)
        {
            float x = _line[_at], y = ((1 - _soft) * x + _soft * _last) * _loss;
            _out = _tune * (y - _out) + _in;
            (_last, _in) = (x, y);
            to[i] = _line[_at] = _out;
            if (++_at == _line.Length)
            {
                _at = 0;
            }
        }
    }
}
