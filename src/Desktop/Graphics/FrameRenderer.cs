using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>Draws a frame's data with OpenGL; it knows nothing of the game.</summary>
internal sealed class FrameRenderer
{
    private readonly GL gl;
    private readonly BatchingStrategy way;
    private readonly StencilDepthState state;
    private readonly TextureStore textures;
    private readonly QuadStream quadStream;
    private readonly MultisampleTarget smooth;

    // Each effect has a shader program of its own: with a single one, software drivers would calculate all effects for every pixel.
    private readonly ShaderProgram?[] shaderPrograms = new ShaderProgram?[byte.MaxValue + 1];
    private int effect = -1;

    /// <param name="area">The usual size of the target: its buffers are made now and not in the first frame.</param>
    /// <param name="way">If this is null, the way that suits the driver is used.</param>
    public FrameRenderer(GL gl, LetterboxArea area, BatchingStrategy? way = null)
    {
        this.gl = gl;
        this.way = way ?? BatchingStrategy.Of(gl);
        state = new StencilDepthState(gl);
        textures = new TextureStore(gl, this.way);
        quadStream = new QuadStream(gl);
        smooth = new MultisampleTarget(gl);
        if (this.way.UsesMultisampling)
            smooth.BeginDrawing(area);
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, gl.GenBuffer());
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Enable(EnableCap.ScissorTest);
        Use(BatchingStrategy.PlainEffectId);
    }

    /// <summary>Sends the frame's changes of textures to the graphics card. To be called for every frame, also for those that are not drawn.</summary>
    public void UploadTextures(FrameData frame) => textures.Apply(frame.TextureChanges);

    /// <summary>Fills the picture's area of the target and leaves the rest black.</summary>
    /// <param name="target">The framebuffer to draw into: 0 is the window; all others are for saved pictures, which get smooth edges on every machine.</param>
    public void Draw(FrameData frame, LetterboxArea area, uint target = 0)
    {
        // Only meshes need several samples a pixel for smooth edges; flat pictures are transparent at their edges.
        var isSmooth = (target != 0 || way.UsesMultisampling) && frame.Commands.Exists(static command => command.Depth != DepthMode.None);
        if (isSmooth)
            smooth.BeginDrawing(area);
        else
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);

        quadStream.Fill(frame);
        state.Reset();
        gl.Scissor(0, 0, (uint)area.TargetWidth, (uint)area.TargetHeight);
        Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit, Color.Black);

        var next = 0;
        for (var camera = 0; camera < frame.Cameras.Count; camera++)
        {
            BeginCamera(frame.Cameras[camera], frame.Time, area);
            for (; next < frame.Commands.Count && frame.Commands[next].Camera == camera; next++)
                Draw(frame, frame.Commands[next]);
        }

        if (isSmooth)
            smooth.CopyTo(target);
    }

    private void BeginCamera(in CameraView camera, float time, LetterboxArea area)
    {
        var (x, y, width, height) = area.Part(camera.Viewport);
        gl.Viewport(x, y, (uint)width, (uint)height);
        gl.Scissor(x, y, (uint)width, (uint)height);
        var view = camera.ViewProjection;
        gl.BufferData<Vector4>(BufferTargetARB.UniformBuffer, [view.X, view.Y, view.Z, view.W, new Vector4(time)], BufferUsageARB.StreamDraw);
        state.Reset();
        var cleared = camera.ClearsColor ? ClearBufferMask.ColorBufferBit | ClearBufferMask.StencilBufferBit : 0;
        if (camera.ClearsDepth)
            cleared |= ClearBufferMask.DepthBufferBit;
        if (cleared != 0)
            Clear(cleared, camera.Background);
    }

    private void Clear(ClearBufferMask what, Color color)
    {
        gl.ClearColor(color.R, color.G, color.B, 1);
        gl.Clear(what);
    }

    private void Draw(FrameData frame, in DrawCommand command)
    {
        state.Apply(command);
        for (var slot = 0; slot < command.TextureCount; slot++)
            textures.Bind(slot, frame.Textures[command.FirstTextureIndex + slot]);

        var end = command.FirstQuadIndex + command.QuadCount;
        for (int quad = command.FirstQuadIndex, next; quad < end; quad = next)
        {
            next = way.GetDrawCallEnd(frame, quad, end);
            var kind = frame.Vertices[quad * QuadStream.VerticesPerQuad].Kind;
            Use(way.GetProgramIndex(kind));
            shaderPrograms[effect]!.Show((int)(kind & byte.MaxValue));
            quadStream.Draw(quad, next - quad);
        }
    }

    private void Use(int wanted)
    {
        if (effect == wanted)
            return;
        effect = wanted;
        (shaderPrograms[effect] ??= CreateShaderProgram(effect)).Use();
    }

    private ShaderProgram CreateShaderProgram(int number)
    {
        try
        {
            return new ShaderProgram(gl, number, way);
        }
        catch (StartupException failure) when (number != BatchingStrategy.PlainEffectId)
        {
            Log.Error($"The game draws without shader effect {number}. {failure.Message}");
            return shaderPrograms[BatchingStrategy.PlainEffectId] ??= new ShaderProgram(gl, BatchingStrategy.PlainEffectId, way);
        }
    }
}
