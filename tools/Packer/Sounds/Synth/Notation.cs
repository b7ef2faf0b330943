/*
 * Turns written note names into numbers for tunes, chords and fixed notes. Midi, Chord and Tune
 * rely on Tone, which returns the semitone above c and hands back the rest of the name: an octave
 * for the first and last, a chord shape for Chord. An unknown letter throws a FormatException.
 */
using System.Globalization;

namespace Packer.Sounds;

/// <summary>Reads notes, tunes and chords.</summary>
internal static class Notation
{
    private static readonly Dictionary<string, int[]> Shapes = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["dim"] = [0, 3, 6],
        ["dim7"] = [0, 3, 6, 9],
        ["aug"] = [0, 4, 8],
        ["sus"] = [0, 5, 7]
    };

    /// <summary>Middle c is c4 and 60.</summary>
    public static int Midi(string name) => Tone(name, out var octave) + 12 * (int.Parse(octave, CultureInfo.InvariantCulture) + 1);

    /// <summary>
    /// The result can leave the octave, from -1 for cb to 12 for b#. Midi wants that, as cb4 is 59,
    /// while Chord folds it back into 0 to 11.
    /// </summary>
    private static int Tone(string name, out string rest)
    {
        // The place of a letter in the string is its semitone; the blanks stand for the black
        // keys.
        var tone = "c d ef g a b".IndexOf(char.ToLowerInvariant(name[0]));
        if (tone < 0)
        {
            throw new FormatException($"unknown note {name}");
        }

        var sharp = name.Length > 1 ? name[1] == '#' ? 1 : name[1] == 'b' ? -1 : 0 : 0;
        rest = name[(sharp == 0 ? 1 : 2)..];
        return tone + sharp;
    }

    /// <summary>Root, third, fifth and so on as tones from 0 to 11, and the tone of the bass.</summary>
    public static (int[] Tones, int Bass) Chord(string name)
    {
        var parts = name.Split('/');
        // Without a slash both parts are the same, so the bass is the root. For example am7/g
        // gives 9, 0, 4, 7 with bass 7.
        int root = Tone(parts[0], out var shape), bass = Tone(parts[^1], out _);
        return ([.. Shapes[shape].Select(s => (root + s + 12) % 12)], (bass + 12) % 12);
    }

    /// <summary>Notes such as "c5:2 e g:4! .:2": octave and length stay until they change, bars are checked.</summary>
    public static (List<Mark> Marks, double Length) Tune(IEnumerable<string> words, int bar)
    {
        var marks = new List<Mark>();
        double at = 0, length = 2;
        var octave = "4";
        foreach (var word in words)
        {
            if (word == "|")
            {
                // A bar of 0 turns the check off.
                if (bar > 0 && at % bar != 0)
                {
                    throw new FormatException($"bar line after {at} steps");
                }

                continue;
            }

            var parts = word.TrimEnd('!', '?').Split(':');
            if (parts.Length > 1)
            {
                length = Options.Number(parts[1]);
            }

            // Names joined by + start together. A rest adds no mark, but the time still moves on
            // below.
            foreach (var name in parts[0].Split('+').Where(n => n != "."))
            {
                var tone = Tone(name, out var rest);
                if (rest != "")
                {
                    octave = rest;
                }

                // In "c5:2 e g:4! .:2" the marks are 72 at 0, 76 at 2 and 79 at 4 with force 1,
                // and the whole lasts 10 steps.
                marks.Add(new Mark(at, length, tone + 12 * (octave[0] - '0' + 1), word[^1] == '!' ? 1 : word[^1] == '?' ? 0.6 : 0.82));
            }

            at += length;
        }

        return (marks, at);
    }
}
