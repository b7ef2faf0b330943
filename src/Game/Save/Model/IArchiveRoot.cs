namespace Game.Save;

/// <summary>What generic code needs to know about a saved model class; the generator implements it.</summary>
public interface IArchiveRoot<out TSelf>
{
    static abstract string ModuleName { get; }

    static abstract TSelf CreateRoot();
}
