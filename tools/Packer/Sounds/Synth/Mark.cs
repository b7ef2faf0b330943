namespace Packer.Sounds;

/// <summary>One note of a written line; start and length are in steps.</summary>
internal readonly record struct Mark(double Start, double Length, int Midi, double Force);
