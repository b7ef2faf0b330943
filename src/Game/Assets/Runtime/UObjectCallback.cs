namespace Game.Assets;

/// <summary>Receives an asset or an instance once it is there.</summary>
public delegate void UObjectCallback(object asset);
