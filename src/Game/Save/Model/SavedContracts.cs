using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Game.Save;

/// <summary>
/// Lets the archive's texts be read and written through the models' generated code. By itself the library compiles an accessor for each
/// saved member whenever the game starts, which took a third of the whole start.
/// </summary>
public sealed class SavedContracts : DefaultContractResolver
{
    private static readonly SavedContracts Shared = new();

    public static JsonSerializerSettings Settings { get; } = new() { ContractResolver = Shared };

    protected override JsonContract CreateContract(Type objectType)
    {
        var contract = base.CreateContract(objectType);
        if (contract.DefaultCreator != null)
        {
            contract.DefaultCreator = () => Activator.CreateInstance(contract.CreatedType, nonPublic: true)!;
        }

        return contract;
    }

    protected override JsonObjectContract CreateObjectContract(Type objectType)
    {
        var contract = base.CreateObjectContract(objectType);
        if (objectType.GetMethod("FromSaved", BindingFlags.Static | BindingFlags.NonPublic) is { } create)
        {
            var constructor = objectType.GetConstructors().MaxBy(found => found.GetParameters().Length)!;
            contract.CreatorParameters.Clear();
            foreach (var parameter in CreateConstructorParameters(constructor, contract.Properties))
            {
                contract.CreatorParameters.Add(parameter);
            }

            contract.OverrideCreator = create.CreateDelegate<ObjectConstructor<object>>();
        }

        return contract;
    }

    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) =>
        typeof(ArchivesModelBase).IsAssignableFrom(member.DeclaringType) ? new Member(member.Name) : base.CreateMemberValueProvider(member);

    // A model takes its members in the constructor. A container has its collection already, and is never a root.
    private sealed class Member(string name) : IValueProvider
    {
        public object? GetValue(object target) => ((ArchivesModelBase)target).ValueOf(name);

        public void SetValue(object target, object? value)
        {
            if (value is not false)
            {
                throw new JsonSerializationException($"{target.GetType().Name}.{name} cannot be {value}.");
            }
        }
    }
}
