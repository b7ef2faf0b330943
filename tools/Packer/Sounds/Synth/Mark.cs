namespace Packer.Sounds;

internal readonly record struct Mark(double Start, double Length, int Midi, double Force);
