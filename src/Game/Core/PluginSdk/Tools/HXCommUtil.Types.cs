using System.Xml.Serialization;
using VURUD.Util;

namespace VURUD.Plugin;

public static partial class HXCommUtil
{
    /// <summary>Every concrete type that derives from a class; an interface has none.</summary>
    public static List<Type> GetTypeOfBase(Type baseType) =>
        [.. TypeUtil.GetAllTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(baseType))];

    public static List<T> GetObjectOfBase<T>() => GetTypeOfBase(typeof(T)).ConvertAll(static type => (T)Activator.CreateInstance(type)!);

    /// <summary>Copies an object with all that it refers to, cycles included; its types must be serializable.</summary>
    public static T DeepCopyByBinary<T>(T obj) where T : notnull => (T)ObjectGraph.Read(obj.GetType(), ObjectGraph.Write(obj))!;

    /// <summary>Copies what XML shows of an object: its public fields and settable properties.</summary>
    public static T? DeepCopyByXml<T>(T? obj)
    {
        var serializer = new XmlSerializer(typeof(T));
        using var buffer = new MemoryStream();
        serializer.Serialize(buffer, obj);
        buffer.Position = 0;
        return (T?)serializer.Deserialize(buffer);
    }

    /// <summary>Copies an object field by field; a field whose value cannot be copied keeps what the constructor gave it.</summary>
    public static T? DeepCopyByReflection<T>(T? obj) => (T?)new FieldCopier().Copy(obj);
}
