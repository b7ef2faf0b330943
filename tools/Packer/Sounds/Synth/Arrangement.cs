/*
 * Turns a score into a flat list of notes. Notes walks through the sections of the form, and for
 * each part that plays there MarksOf yields marks counted in steps from the start of the section.
 * Melody makes them from a written tune and Pattern from signs read against the chords;
 * SecondVoice can then move them below the tune. SecondsAt finally turns the start into seconds,
 * with swing.
 */
namespace Packer.Sounds;

/// <summary>
/// Works out the notes of a score: tunes as written, patterns by the chord of the moment, and second voices below a tune.
/// </summary>
internal sealed class Arrangement(Score score)
{
    private const int Octave = 12;
    private const int DrumPitch = 60;
    /// <summary>
    /// Indexed by semitones above the tonic; '1' marks a tone of the scale.
    /// </summary>
    private const string MajorScale = "101011010101";

    /// <summary>
    /// In semitones and in order of preference: SecondVoice takes the first gap that fits.
    /// </summary>
    private static readonly int[] GapsBelowATune = [3, 4, 5, 8, 9, 7];

    public List<Note> Notes(int variation)
    {
        var notes = new List<Note>();
        double from = 0;
        foreach (var section in score.Form)
        {
            var harmony = score.HarmonyOf(section);
            foreach (var part in score.Parts.Where(part => Plays(part, section, variation)))
            {
                notes.AddRange(MarksOf(part, section, harmony)
                    .Select(mark => new Note(part.Name, SecondsAt(from + mark.Start), mark.Length, mark.Midi, mark.Force)));
            }

            from += harmony.Length;
        }

        return notes;
    }

    /// <summary>
    /// An empty "in" means every section. "take" counts from 1, so take 2 plays only in variation
    /// 1; without it the part plays in all of them.
    /// </summary>
    private static bool Plays(Part part, string section, int variation)
    {
        var sections = part.Options.Text("in");
        return part.Kind != Part.Chords
            && (sections == "" || sections.Split(',').Contains(section))
            && part.Options.Value("take", variation + 1) == variation + 1;
    }

    /// <summary>The next such tone from a floor upwards.</summary>
    private static int Raise(int tone, int floor) => floor + ((((tone - floor) % Octave) + Octave) % Octave);

    /// <summary>
    /// Any other sign is a medium hit, so unlike Tones this rejects nothing.
    /// </summary>
    private static double ForceOfHit(char sign) => sign switch
    {
        'X' => 1,
        'o' => 0.5,
        _ => 0.78,
    };

    /// <summary>What a sign of a pattern stands for, from the lowest tone upwards.</summary>
    private static int[] Tones(char sign, int low, string chord, string nextChord)
    {
        var (tones, bass) = Notation.Chord(chord);
        var root = Raise(bass, low);
        int[] close = [.. tones.Select(tone => Raise(tone, low)).Order()];
        // With low at 48 and a chord of c, e and g, close is 48, 52, 55. 'w' to 'y' pick these,
        // and 'z' wraps round to 48 + 12 = 60. '5' gives 55 and '0' gives 43, which may lie below
        // low.
        return sign switch
        {
            'c' => close,
            >= 'w' and <= 'z' => [close[(sign - 'w') % close.Length] + (sign - 'w' >= close.Length ? Octave : 0)],
            'a' => [LeadTo(Raise(Notation.Chord(nextChord).Bass, low), root)],
            '1' => [root],
            '8' => [root + Octave],
            '3' => [Raise(tones[1], root)],
            '5' => [Raise(tones[2], root)],
            '0' => [Raise(tones[2], root) - Octave],
            _ => throw new FormatException($"unknown sign {sign}"),
        };
    }

    /// <summary>
    /// Approaches the next bass from a semitone below if it is higher, otherwise from two above:
    /// from 48, a next bass of 53 gives 52 and one of 48 gives 50.
    /// </summary>
    private static int LeadTo(int next, int root) => next > root ? next - 1 : next + 2;

    private IEnumerable<Mark> MarksOf(Part part, string section, Harmony harmony)
    {
        var options = part.Options;
        var isBelow = options.Text("under") != "";
        // "as" wins over "under", and without either the part reads its own line. A borrowed
        // pattern still uses this part's own "low" and kind.
        var source = score.Parts.First(other => other.Name == options.Text("as", options.Text("under", part.Name)));
        if (source.LineOf(section) is not { } line)
        {
            return [];
        }

        var marks = source.Kind == Part.Tune ? Melody(line, harmony.Length) : Pattern(part, line, harmony);
        var shift = (int)options.Value("shift", 0);
        return marks.Select(mark => mark with
        {
            Midi = shift + (isBelow ? SecondVoice(mark, harmony.ChordAt(mark.Start)) : mark.Midi),
        });
    }

    private IEnumerable<Mark> Melody(string line, int length)
    {
        var (marks, used) = Notation.Tune(line.Split(' ', StringSplitOptions.RemoveEmptyEntries), score.StepsInBar);
        // The tune must fill the section a whole number of times: 32 steps in a section of 64 play
        // twice, the second time 32 steps later.
        if (length % used != 0)
        {
            throw new FormatException($"a section has {length} steps, its tune {used}");
        }

        return Enumerable.Range(0, (int)(length / used))
            .SelectMany(round => marks.Select(mark => mark with { Start = mark.Start + (round * used) }));
    }

    /// <summary>Hits for drums, tones of the present chord for everything else.</summary>
    private IEnumerable<Mark> Pattern(Part part, string line, Harmony harmony)
    {
        var signs = line.Replace(" ", "").Replace("|", "");
        var low = Notation.Midi(part.Options.Text("low", "c3"));
        for (var step = 0; step < harmony.Length; step++)
        {
            var sign = signs[step % signs.Length];
            if (sign is '.' or '-')
            {
                continue;
            }

            var held = 1;
            // Each '-' lengthens the sign before it, so "1--." holds for 3 steps. A hold may run
            // on into the next round of the pattern but stops at the end of the section.
            while (step + held < harmony.Length && signs[(step + held) % signs.Length] == '-')
            {
                held++;
            }

            var isDrum = part.Kind == Part.Drums;
            var force = isDrum ? ForceOfHit(sign) : ForceOfStep(step);
            foreach (var pitch in isDrum ? [DrumPitch] : Tones(sign, low, harmony.ChordAt(step), harmony.ChordAt(step + held)))
            {
                yield return new Mark(step, held, pitch, force);
            }
        }
    }

    private double ForceOfStep(int step) => step % score.StepsInBar == 0 ? 0.95 : step % 4 == 0 ? 0.86 : 0.76;

    /// <summary>Tones of the chord on the beat, thirds of the key in between.</summary>
    private int SecondVoice(Mark mark, string chord)
    {
        var tones = Notation.Chord(chord).Tones;
        // Strong notes need a tone of the chord: 76 over c, e, g rejects gap 3 (73) and takes 4,
        // giving 72. Weak ones try only gaps 3 and 4 within the scale; if nothing fits, the voice
        // goes an octave down.
        var isStrong = mark.Start % 4 == 0 || mark.Length >= 4;
        return mark.Midi - GapsBelowATune.FirstOrDefault(Fits, Octave);

        bool Fits(int gap) => isStrong
            ? tones.Contains((mark.Midi - gap) % Octave)
            : gap < 5 && MajorScale[(mark.Midi - gap - score.Tonic + Octave) % Octave] == '1';
    }

    /// <summary>
    /// Swing delays the middle of each group of four steps most and leaves its first step in place:
    /// at 0.2, steps 0 to 3 fall at 0, 1.2, 2.4 and 3.2.
    /// </summary>
    private double SecondsAt(double step) => score.StepSeconds * (step + (score.Swing * (step % 4 < 2 ? step % 4 : 4 - (step % 4))));
}
