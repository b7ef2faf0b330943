namespace Extend.Sound;

/// <summary>Tells one playing loop sound from another.</summary>
public readonly record struct IdStruct(int id, string name)
{
    public override string ToString() => $"id : {id}, name : {name}";
}
