namespace Packer.Sounds;

/// <summary>One note of a piece of music. Time in seconds, Step and Steps in sixteenths.</summary>
public readonly record struct Note(string Part, string Section, double Time, double Step, double Steps, int Midi, double Force,
    string Chord);
