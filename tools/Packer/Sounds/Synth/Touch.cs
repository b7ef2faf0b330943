namespace Packer.Sounds;

/// <summary>How a voice is played: its pitch, how long it is held in seconds, how hard, and how far the whole sound is bent.</summary>
internal readonly record struct Touch(double Midi, double Gate, double Force, double Bend);
