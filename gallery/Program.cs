using Pavik.Gallery;

return args is [Worker.Option, .. var order] ? Worker.Run(order) : Supervisor.Run(args);
