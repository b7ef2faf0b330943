namespace Sound;

/// <summary>Chooses the clip that a loop sound's name stands for.</summary>
public interface ISelector
{
    string name { get; }

    string GetOne();
}
