namespace Packer.Sounds;

/// <summary>One note of a piece of music, as it is to be played. The time is in seconds, the length in steps.</summary>
internal readonly record struct Note(string Part, double Time, double Steps, int Midi, double Force);
