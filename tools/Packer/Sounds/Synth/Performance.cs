namespace Packer.Sounds;

/// <summary>Plays a score as people would: a little late, unevenly, and giving way to the part that leads.</summary>
internal sealed class Performance(Score score, SeededRandom random)
{
    // The level of a part that gives way changes once in so many samples.
    private const int DuckStep = 64;

    /// <summary>The piece as a ring, and what of it reaches the room and the echo.</summary>
    public (Stereo Dry, Stereo Send) Play(int variation)
    {
        var steps = score.Form.Sum(section => score.HarmonyOf(section).Length);
        var length = (int)Math.Round(steps * score.StepSeconds * Stereo.Rate);
        var (dry, send) = (new Stereo(length, ring: true), new Stereo(length, ring: true));
        var notes = new Arrangement(score).Notes(variation).ToLookup(note => note.Part);
        foreach (var part in score.Parts)
        {
            var duck = part.Options.Text("duck") == "" ? null : Duck(notes[score.Leader], length, part.Options.Value("duck", 0));
            Play(part, notes[part.Name], duck, dry, send);
        }

        return (dry, send);
    }

    private void Play(Part part, IEnumerable<Note> notes, float[]? duck, Stereo dry, Stereo send)
    {
        var options = part.Options;
        var (gain, pan) = (Options.Gain(options.Value("gain", 0)), options.Value("pan", 0));
        var (wet, strum) = (options.Value("wet", 0.5), options.Value("strum", 0));
        var precision = part.Kind == Part.Drums ? 0.5 : 1;
        var takes = new Dictionary<(int, int, int, int), Stereo>();
        var (before, order, turn) = (-1.0, 0, 0);
        foreach (var note in notes)
        {
            order = note.Time == before ? order + 1 : 0;
            before = note.Time;
            var take = TakeOf(part, note, turn++ % 2, takes);
            var late = (score.Lateness * random.Signed() * precision) + (order * strum);
            var loud = gain * Math.Pow(note.Force, 1.4) * (1 + (score.Unevenness * random.Signed()));

            // Nobody comes in before the piece begins: on the ring that would be heard as its last tick.
            var at = (int)(Math.Max(0, note.Time + late) * Stereo.Rate);
            dry.Add(take, at, loud, pan, duck);
            if (wet > 0)
            {
                send.Add(take, at, loud * wet, pan, duck);
            }
        }
    }

    /// <summary>Like notes share two takes in turn, so that a repeated one does not sound like a machine.</summary>
    private Stereo TakeOf(Part part, Note note, int turn, Dictionary<(int, int, int, int), Stereo> takes)
    {
        var force = (int)Math.Round(note.Force * 5);
        var gate = (int)(note.Steps * score.StepSeconds * part.Options.Value("short", 0.94) * 1000);
        if (!takes.TryGetValue((note.Midi, gate, force, turn), out var take))
        {
            takes[(note.Midi, gate, force, turn)] = take = new Stereo();
            foreach (var layer in part.Voice)
            {
                layer.Play(take, new Touch(note.Midi, gate / 1000.0, force / 5.0, Bend: 0), random);
            }
        }

        return take;
    }

    /// <summary>Lowers a part at every hit of the leading one and lets it rise again.</summary>
    private float[] Duck(IEnumerable<Note> hits, int length, double depth)
    {
        var curve = new float[(length / DuckStep) + 1];
        Array.Fill(curve, 1f);
        foreach (var hit in hits)
        {
            for (var time = -0.01; time < score.SecondsToRecover; time += (double)DuckStep / Stereo.Rate)
            {
                var i = ((int)((hit.Time + time) * Stereo.Rate / DuckStep) + curve.Length) % curve.Length;
                var share = time < 0 ? 1 + (time * 100) : 1 - (time / score.SecondsToRecover);
                curve[i] = Math.Min(curve[i], (float)Options.Gain(-depth * share));
            }
        }

        return curve;
    }
}
