/*
 * Turns an object graph into binary XML and back with the data contract serializer. Write and Read
 * build the same serializer through SerializerOf, so Read must be given the runtime type of the
 * root that was written. ExactTypes records the types the serializer does not know while writing
 * and finds them again while reading.
 */
using System.Runtime.Serialization;
using System.Xml;

namespace VURUD.Util;

/// <summary>Writes an object and all that it refers to as bytes, each object once, and reads them back within the same process.</summary>
internal static class ObjectGraph
{
    public static byte[] Write(object root)
    {
        using var bytes = new MemoryStream();
        // The writer is closed before the bytes are taken, as it may still hold some in its
        // buffer.
        using (var writer = XmlDictionaryWriter.CreateBinaryWriter(bytes))
        {
            SerializerOf(root.GetType()).WriteObject(writer, root);
        }

        return bytes.ToArray();
    }

    public static object? Read(Type type, byte[] bytes)
    {
        // The default quotas would refuse large or deeply nested graphs.
        using var reader = XmlDictionaryReader.CreateBinaryReader(bytes, XmlDictionaryReaderQuotas.Max);
        return SerializerOf(type).ReadObject(reader);
    }

    /// <summary>
    /// Preserved references let cycles end and keep a shared object shared after reading.
    /// </summary>
    private static DataContractSerializer SerializerOf(Type type) => new(type, new DataContractSerializerSettings
    {
        PreserveObjectReferences = true,
        DataContractResolver = new ExactTypes(),
    });

    /// <summary>Names the type of a member whose value is of another type than declared.</summary>
    private sealed class ExactTypes : DataContractResolver
    {
        private const string LocalName = "type";

        public override bool TryResolveType(
            Type type, Type? declaredType, DataContractResolver knownTypeResolver,
            out XmlDictionaryString? typeName, out XmlDictionaryString? typeNamespace)
        {
            if (!knownTypeResolver.TryResolveType(type, declaredType, null!, out typeName, out typeNamespace))
            {
                // The assembly-qualified name travels as the namespace, under a fixed local name
                // by which ResolveName recognizes it.
                var names = new XmlDictionary();
                (typeName, typeNamespace) = (names.Add(LocalName), names.Add(type.AssemblyQualifiedName!));
            }

            return true;
        }

        /// <summary>
        /// A name that does not lead to a loadable type goes to the serializer's own resolver.
        /// </summary>
        public override Type? ResolveName(
            string typeName, string? typeNamespace, Type? declaredType, DataContractResolver knownTypeResolver) =>
            typeName == LocalName && Type.GetType(typeNamespace!) is { } type
                ? type
                : knownTypeResolver.ResolveName(typeName, typeNamespace, declaredType, null!);
    }
}
