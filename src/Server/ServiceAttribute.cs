namespace Server;

/// <summary>Marks a class of which each server has one, handed to every constructor that asks for it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ServiceAttribute : Attribute;
